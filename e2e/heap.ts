import type { Page } from 'playwright';

/** Everything that the page can still reach: its texts, and the bytes of its arrays if `noteArrays` came first. */
export async function heapOf(page: Page): Promise<Buffer> {
  const client = await page.context().newCDPSession(page);
  const chunks: string[] = [];
  client.on('HeapProfiler.addHeapSnapshotChunk', ({ chunk }) => chunks.push(chunk));
  await client.send('HeapProfiler.collectGarbage');
  await client.send('HeapProfiler.takeHeapSnapshot');
  await client.detach();
  const { strings } = JSON.parse(chunks.join('')) as { readonly strings: readonly string[] };
  const arrays = await page.evaluate(() => (globalThis as NotingPage).livingArrays?.() ?? []);
  return Buffer.concat([Buffer.from(strings.join('\n')), ...arrays.map((bytes) => Buffer.from(bytes, 'latin1'))]);
}

type NotingPage = typeof globalThis & { livingArrays?: () => string[] };

/** A snapshot has every text, but not what arrays of bytes hold. The pages from here on note theirs, and keep none alive. */
export const noteArrays = (page: Page): Promise<unknown> =>
  page.addInitScript(() => {
    const Plain = Uint8Array;
    const noted: WeakRef<Uint8Array | ArrayBuffer>[] = [];
    const Noting = new Proxy(Plain, {
      construct(target, parameters, newTarget) {
        const array: Uint8Array<ArrayBuffer> = Reflect.construct(target, parameters, newTarget);
        noted.push(new WeakRef(array), new WeakRef(array.buffer));
        return array;
      },
    });
    Object.assign(Plain.prototype, { constructor: Noting }); // for the copies that arrays make of themselves
    globalThis.Uint8Array = Noting;
    (globalThis as NotingPage).livingArrays = () =>
      noted.flatMap((reference) => {
        const found = reference.deref();
        return found ? [Array.from(new Plain(found), (byte) => String.fromCharCode(byte)).join('')] : [];
      });
  });
