import { expect, test } from 'vitest';
import { DEVICE_ITEMS_STORE, openBrowserDatabase, WEB_STORE_NAME } from '../platform/browserDatabase';
import { CHAPTERS, contentsOf } from './testing/chapters';

const STORES = [WEB_STORE_NAME, DEVICE_ITEMS_STORE] as const;
type Disk = ReadonlyMap<(typeof STORES)[number], readonly (readonly [key: string, value: string])[]>;

async function readDisk(): Promise<Disk> {
  const database = await openBrowserDatabase();
  const contents = STORES.map(async (name) => {
    const [keys, values] = await Promise.all([database.getAllKeys(name), database.getAll(name)]);
    return [name, keys.map((key, index) => [key, values[index] as string] as const)] as const;
  });
  const disk = new Map(await Promise.all(contents));
  database.close();
  return disk;
}

async function writeDisk(disk: Disk): Promise<void> {
  const database = await openBrowserDatabase();
  for (const name of STORES) {
    await database.clear(name);
    for (const [key, value] of disk.get(name) ?? []) await database.put(name, value, key);
  }
  database.close();
}

type Modules = typeof import('./testing/chapters') & typeof import('./tabAccess');
type Page = Window & typeof globalThis;

/**
 * Runs the app in a page of its own, which is gone once it asks for one change of the storage more than it may make.
 * Gives what the work came to, unless that happened, and how many changes it took.
 */
async function inPage<T>(allowed: number, work: (app: Modules) => Promise<T>) {
  const frame = document.createElement('iframe');
  document.body.append(frame);
  const page = frame.contentWindow as Page;
  // What the test runner puts into the modules it serves.
  Object.assign(page, { __vitest_browser_runner__: Reflect.get(window, '__vitest_browser_runner__') });
  const { transaction } = page.IDBDatabase.prototype;
  let changes = 0;
  const killed = new Promise<undefined>((resolve) => {
    page.IDBDatabase.prototype.transaction = function (names, mode, options) {
      if (mode === 'readwrite') changes += 1;
      if (changes > allowed) {
        frame.remove();
        resolve(undefined);
      }
      return transaction.call(this, names, mode, options);
    };
  });
  const load = (path: string) => page.eval(`import(${JSON.stringify(new URL(path, import.meta.url).href)})`);
  const finished = async () => {
    const app: Modules = { ...(await load('./testing/chapters.ts')), ...(await load('./tabAccess.web.ts')) };
    await app.acquireTab();
    return { result: await work(app) };
  };
  try {
    return { ended: await Promise.race([killed, finished()]), changes };
  } finally {
    frame.remove();
  }
}

const start = async (app: Modules) => app.contentsAfterStart(await app.startApp());
const starts = new Map<string, ReturnType<typeof startOn>>();

/** What the next start finds on this disk. */
function startOn(disk: Disk): Promise<{ contents: string | undefined; changes: number }> {
  const key = JSON.stringify([...disk]);
  const known = starts.get(key);
  if (known) return known;
  const started = writeDisk(disk)
    .then(() => inPage(Number.POSITIVE_INFINITY, start))
    .then(({ ended, changes }) => ({ contents: ended?.result, changes }));
  starts.set(key, started);
  return started;
}

test.each(CHAPTERS.map((chapter, index) => ({ ...chapter, index })))(
  '$name can be stopped anywhere',
  { timeout: 120_000 },
  async ({ index, outcomes }) => {
    const expected = outcomes.map(contentsOf);
    const before = await readDisk();
    let finished = false;
    let disk = before;
    for (let steps = 0; !finished; steps += 1) {
      await writeDisk(before);
      const run = await inPage(steps, async (app) => app.CHAPTERS[index]?.run(await app.startApp()));
      finished = run.ended !== undefined;
      disk = await readDisk();
      const { contents, changes } = await startOn(disk);
      expect(expected, `after ${steps} steps`).toContain(contents);
      for (let startSteps = 1; startSteps < changes; startSteps += 1) {
        await writeDisk(disk);
        await inPage(startSteps, start);
        const again = await startOn(await readDisk());
        expect(again.contents, `after ${steps} steps, and ${startSteps} of the next start`).toBe(contents);
      }
    }
    expect((await startOn(disk)).contents).toBe(expected.at(-1));
    await writeDisk(disk);
  },
);
