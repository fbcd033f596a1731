/*
 * Implements the file contract for phones with `expo-file-system`. Calls that take an address
 * build their `File` or `Directory` anew from it, so nothing is kept between calls.
 */
import { Directory, File, Paths } from 'expo-file-system';
import type { DeviceFiles } from './filesContract';

export const cacheFolder: DeviceFiles['cacheFolder'] = () => Paths.cache.uri;

export const filesIn: DeviceFiles['filesIn'] = async (address) => {
  const folder = new Directory(address);
  // A folder not yet made counts as empty; listing it would throw.
  if (!folder.exists) return [];
  return folder
    .list()
    .filter((entry) => entry instanceof File)
    .map(({ uri }) => uri);
};

export const fileExists: DeviceFiles['fileExists'] = async (address) => {
  const file = new File(address);
  if (file.exists) return true;
  // The system says "no" for what it cannot read, too. Then listing the folder fails.
  const folder = file.parentDirectory;
  // The list itself is not needed: a throw here rejects the promise, so "cannot tell" never passes
  // for "not there". A missing folder is skipped and gives a plain false.
  if (folder.exists) folder.list();
  return false;
};

export const fileSize: DeviceFiles['fileSize'] = async (address) => new File(address).size;

export const readText: DeviceFiles['readText'] = (address) => new File(address).text();

export const writeText: DeviceFiles['writeText'] = (address, text) => new File(address).write(text);

export const writeBytes: DeviceFiles['writeBytes'] = (address, bytes) => new File(address).write(bytes);

export const removeFile: DeviceFiles['removeFile'] = async (address) => new File(address).delete();

export const moveFile: DeviceFiles['moveFile'] = async (from, to) =>
  new File(from).move(new File(to), { overwrite: true });
