import { createHash } from 'node:crypto';
import { cpSync, mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { testDevice } from './device';

/** The disk as an app leaves it that is killed at this moment. */
export interface DiskImage {
  /** The last change that was made. */
  readonly step: string;
  readonly folder: string;
  /** Equal for two disks that are the same. */
  readonly digest: string;
}

const images = mkdtempSync(`${testDevice.folder}-images-`);
process.once('exit', () => rmSync(images, { recursive: true, force: true }));
let count = 0;

/** Lets an app work on a copy of the disk. Gives what the work came to, and the disk after each change of it. */
export async function onCopyOfDisk<T>(folder: string, work: () => Promise<T>) {
  testDevice.folder = copyOf(folder);
  const changes = new Map<string, DiskImage>();
  testDevice.onChange = (step) => {
    const digest = digestOf(testDevice.folder);
    if (!changes.has(digest)) changes.set(digest, { step, digest, folder: copyOf(testDevice.folder) });
  };
  try {
    return { result: await work(), changes: [...changes.values()] };
  } finally {
    testDevice.onChange = undefined;
  }
}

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

/** Everything that stands on the disk. */
export function bytesOf({ folder }: DiskImage): Buffer {
  return Buffer.concat(readdirSync(folder).map((name) => readFileSync(join(folder, name))));
}
