import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { basename, dirname } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { DeviceFiles } from '../filesContract';
import { testDevice } from './device';

export const cacheFolder: DeviceFiles['cacheFolder'] = () => pathToFileURL(`${testDevice.folder}/cache`).href;

export const filesIn: DeviceFiles['filesIn'] = async (address) => {
  const folder = fileURLToPath(address);
  if (!existsSync(folder)) return [];
  return readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isFile())
    .map(({ name }) => pathToFileURL(`${folder}/${name}`).href);
};

export const fileExists: DeviceFiles['fileExists'] = async (address) => {
  const path = fileURLToPath(address);
  if (existsSync(dirname(path))) readdirSync(dirname(path));
  return existsSync(path);
};

export const fileSize: DeviceFiles['fileSize'] = async (address) => statSync(fileURLToPath(address)).size;

export const readText: DeviceFiles['readText'] = async (address) => readFileSync(fileURLToPath(address), 'utf8');

export const writeText: DeviceFiles['writeText'] = async (address, text) => write(address, text);

export const writeBytes: DeviceFiles['writeBytes'] = async (address, bytes) => write(address, bytes);

function write(address: string, content: string | Uint8Array): void {
  const path = fileURLToPath(address);
  mkdirSync(dirname(path), { recursive: true }); // a phone's cache folder always stands
  writeFileSync(path, content);
  testDevice.onChange?.(`write ${basename(address)}`);
}

export const removeFile: DeviceFiles['removeFile'] = async (address) => {
  rmSync(fileURLToPath(address));
  testDevice.onChange?.(`remove ${basename(address)}`);
};

export const moveFile: DeviceFiles['moveFile'] = async (from, to) => {
  renameSync(fileURLToPath(from), fileURLToPath(to));
  testDevice.onChange?.(`move ${basename(from)} to ${basename(to)}`);
};
