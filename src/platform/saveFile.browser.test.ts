import { afterEach, expect, test, vi } from 'vitest';
import { chooseDestination } from './saveFile';

const file = { name: 'home.quonda', type: 'application/x-test', ending: '.quonda', description: 'A test' } as const;
const wanted = () => undefined;
const { showSaveFilePicker } = window;

/** The person chooses this file in the browser's window, or cancels it. */
const answerWith = (answer: () => Promise<FileSystemFileHandle>) =>
  Object.assign(window, { showSaveFilePicker: answer });

afterEach(() => {
  Object.assign(window, { showSaveFilePicker });
});

test('a file goes to the chosen place, or leaves what stood there', async () => {
  const folder = await navigator.storage.getDirectory();
  const handle = await folder.getFileHandle(file.name, { create: true });
  answerWith(async () => handle);
  const write = await chooseDestination(file);
  expect(await write(new Uint8Array([1, 2]), wanted)).toBe('saved');
  const locked = () => {
    throw new Error('locked');
  };
  await expect(write(new Uint8Array([3]), locked)).rejects.toThrow('locked');
  expect(new Uint8Array(await (await handle.getFile()).arrayBuffer())).toEqual(new Uint8Array([1, 2]));
  await folder.removeEntry(file.name);
});

test('a file that could not be made leaves no empty one', async () => {
  const folder = await navigator.storage.getDirectory();
  answerWith(() => folder.getFileHandle(file.name, { create: true }));
  const write = await chooseDestination(file);
  await expect(write(Promise.reject(new Error('too large')), wanted)).rejects.toThrow('too large');
  await expect(folder.getFileHandle(file.name)).rejects.toThrow();
});

test('a closed window is a cancelled choice', async () => {
  answerWith(() => Promise.reject(new DOMException('closed', 'AbortError')));
  await expect(chooseDestination(file)).rejects.toMatchObject({ code: 'ERR_PICKER_CANCELLED' });
});

test('a browser without that window starts a download', async () => {
  Object.assign(window, { showSaveFilePicker: undefined });
  const click = vi.spyOn(HTMLAnchorElement.prototype, 'click').mockReturnValue();
  const write = await chooseDestination(file);
  expect(await write(new Uint8Array([1]), wanted)).toBe('download-started');
  expect(click.mock.contexts).toMatchObject([{ download: file.name }]);
});
