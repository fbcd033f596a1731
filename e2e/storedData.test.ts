import { expect } from 'vitest';
import { holdsSecret, storedData } from './storedData.ts';
import { test } from './test.ts';

// The search for readable secrets proves something only if it would find them.
test('a secret is found wherever the browser keeps it', async ({ openDevice }) => {
  const device = await openDevice();
  await device.page.evaluate(async () => {
    localStorage.setItem('area', 'apple pie');
    const request = indexedDB.open('kitchen');
    request.onupgradeneeded = () => {
      const store = request.result.createObjectStore('shelf');
      store.put({ box: [new TextEncoder().encode('banana bread')], jar: new Blob(['cherry jam']) }, 'damson cheese');
    };
    await new Promise((resolve) => (request.onsuccess = resolve));
    request.result.close();
    const file = await (await navigator.storage.getDirectory()).getFileHandle('cellar', { create: true });
    const writer = await file.createWritable();
    await writer.write(btoa('an elderflower cordial'));
    await writer.close();
  });

  const data = await storedData(device);
  const secrets = ['apple pie', 'banana bread', 'cherry jam', 'damson cheese', 'elderflower', 'fig tart'];
  expect(secrets.filter((secret) => holdsSecret(data, secret))).toEqual(secrets.slice(0, -1));
});
