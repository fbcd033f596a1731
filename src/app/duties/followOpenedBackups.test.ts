import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { expect, test } from 'vitest';
import { testAlerts } from '../../platform/testing/alert';
import { testDevice } from '../../platform/testing/device';
import { openWithApp } from '../../platform/testing/openedFiles';
import { testSaving } from '../../platform/testing/saveFile';
import { saveBackupFile } from '../commands/backups';
import { openedVault } from '../testing/testRoot';
import { followOpenedBackups, takeOpenedBackup } from './followOpenedBackups';

test('a backup that the app is opened with waits for a page that takes it', async () => {
  const { root } = await openedVault();
  await saveBackupFile(root);
  const stop = followOpenedBackups(root, 'ios');
  const open = (name: string, content: string | Uint8Array) => {
    const path = `${testDevice.folder}/${name}`;
    writeFileSync(path, content);
    openWithApp(pathToFileURL(path).href);
  };
  const [name = ''] = readdirSync(testSaving.folder());
  const saved = readFileSync(`${testSaving.folder()}/${name}`);
  open('letter.pdf', 'no backup');
  open('broken.quonda', 'no backup');
  await expect.poll(() => testAlerts).toEqual(['Import encrypted backup: This is not a supported Quonda backup.']);
  openWithApp(pathToFileURL(`${testDevice.folder}/gone.quonda`).href);
  await expect.poll(() => testAlerts.at(-1)).toMatch(/^Import encrypted backup: This file could not be read/);

  open('home.quonda', saved);
  await expect.poll(() => root.state.get().openedBackup?.name).toBe('home.quonda');
  const first = root.state.get().openedBackup?.key ?? '';
  open('home.quonda', saved);
  await expect.poll(() => root.state.get().openedBackup?.key).not.toBe(first);
  takeOpenedBackup(root, first);
  expect(root.state.get().openedBackup).toBeDefined(); // the later one
  stop();
});
