import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

/**
 * The phone that Node tests run on: real page-encrypted SQLite, real files and the items of its secure store, all in
 * one folder. Whatever a test needs of a restarted app stands there, even after `vi.resetModules()`.
 */
interface TestDevice {
  folder: string;
  /** Called after every single change of the disk: a test may look at what an app that stops here leaves behind. */
  onChange?: ((step: string) => void) | undefined;
}

const shared = globalThis as { quondaTestDevice?: TestDevice };

export const testDevice: TestDevice = shared.quondaTestDevice ?? newDevice();
shared.quondaTestDevice = testDevice;

function newDevice(): TestDevice {
  const folder = mkdtempSync(join(tmpdir(), 'quonda-'));
  process.once('exit', () => rmSync(folder, { recursive: true, force: true }));
  return { folder };
}
