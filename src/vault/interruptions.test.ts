import { expect, test, vi } from 'vitest';
import { testDevice } from '../platform/testing/device';
import { type DiskImage, onCopyOfDisk } from '../platform/testing/diskImages';
import { type App, CHAPTERS, contentsAfterStart, contentsOf, startApp } from './testing/chapters';

/** Lets a newly started app work on a copy of the disk. */
const runOn = <T>({ folder }: Pick<DiskImage, 'folder'>, run: (app: App) => Promise<T>) =>
  onCopyOfDisk(folder, async () => {
    vi.resetModules();
    return run(await startApp());
  });

let disk: Pick<DiskImage, 'folder'> = { folder: testDevice.folder };

test.each(CHAPTERS)('$name can be stopped anywhere', { timeout: 60_000 }, async ({ run, outcomes }) => {
  const expected = outcomes.map(contentsOf);
  const { changes } = await runOn(disk, run);
  expect(changes.length).toBeGreaterThan(1);
  for (const image of changes) {
    const start = await runOn(image, contentsAfterStart);
    expect(expected, `after "${image.step}"`).toContain(start.result);
    for (const second of start.changes) {
      const { result } = await runOn(second, contentsAfterStart);
      expect(result, `after "${image.step}" and then "${second.step}"`).toBe(start.result);
    }
  }
  disk = changes.at(-1) as DiskImage;
  expect((await runOn(disk, contentsAfterStart)).result).toBe(expected.at(-1));
});
