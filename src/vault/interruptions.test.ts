import { createHash } from 'node:crypto';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, expect, test, vi } from 'vitest';
import { testDevice } from '../platform/testing/device';
import { CHAPTERS, contentsAfterStart, contentsOf, startApp } from './testing/chapters';

const images = mkdtempSync(`${testDevice.folder}-images-`);
afterAll(() => rmSync(images, { recursive: true }));

/** The disk as an app leaves it that is killed at this moment. */
interface Image {
  readonly step: string;
  readonly folder: string;
}

let count = 0;

function copyOf(folder: string): string {
  count += 1;
  const copy = join(images, String(count));
  cpSync(folder, copy, { recursive: true });
  return copy;
}

function digestOf(folder: string): string {
  const hash = createHash('sha256');
  for (const name of readdirSync(folder).sort()) hash.update(name).update(readFileSync(join(folder, name)));
  return hash.digest('hex');
}

/** Starts an app on a copy of the disk and gives its result, with an image after every change it made. */
async function runOn<T>(folder: string, run: (app: Awaited<ReturnType<typeof startApp>>) => Promise<T>) {
  testDevice.folder = copyOf(folder);
  const changes = new Map<string, Image>();
  testDevice.onChange = (step) => {
    const digest = digestOf(testDevice.folder);
    if (!changes.has(digest)) changes.set(digest, { step, folder: copyOf(testDevice.folder) });
  };
  vi.resetModules();
  try {
    return { result: await run(await startApp()), changes: [...changes.values()] };
  } finally {
    testDevice.onChange = undefined;
  }
}

let disk = testDevice.folder;

test.each(CHAPTERS)('$name can be stopped anywhere', { timeout: 60_000 }, async ({ run, outcomes }) => {
  const expected = outcomes.map(contentsOf);
  const { changes } = await runOn(disk, run);
  expect(changes.length).toBeGreaterThan(1);
  for (const { step, folder } of changes) {
    const start = await runOn(folder, contentsAfterStart);
    expect(expected, `after "${step}"`).toContain(start.result);
    for (const second of start.changes) {
      const { result } = await runOn(second.folder, contentsAfterStart);
      expect(result, `after "${step}" and then "${second.step}"`).toBe(start.result);
    }
  }
  disk = (changes.at(-1) as Image).folder;
  expect((await runOn(disk, contentsAfterStart)).result).toBe(expected.at(-1));
});
