import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright';
import { type Named, PASSPHRASE } from './person.ts';

/** Saves the open vault as a file, as a browser does that has no picker for places. Answers where it lies. */
export async function saveBackup(page: Page, named: Named = (english) => english): Promise<string> {
  await page.evaluate(() => Object.assign(window, { showSaveFilePicker: undefined }));
  await page.getByRole('tab').nth(3).click();
  await page
    .getByRole('button')
    .filter({ hasText: named('Backup & restore') })
    .click();
  return pressForFile(page, named('Save backup file'));
}

/** Answers the browser's picker for places from now on, so that the app knows that a file has been saved. */
export async function choosePlaces(page: Page): Promise<void> {
  await page.evaluate(() => {
    const choosePlace = async () => (await navigator.storage.getDirectory()).getFileHandle('saved', { create: true });
    Object.assign(window, { showSaveFilePicker: choosePlace });
  });
}

/** Presses the button that starts a download, and answers where the file lies. */
export async function pressForFile(page: Page, button: string | RegExp): Promise<string> {
  const [download] = await Promise.all([
    page.waitForEvent('download'),
    page.getByRole('button', { name: button }).click(),
  ]);
  const file = join(await mkdtemp(join(tmpdir(), 'quonda-backup-')), download.suggestedFilename());
  await download.saveAs(file);
  return file;
}

/** Presses the button that asks for a file, and chooses this one. */
export async function chooseFile(page: Page, button: string | RegExp, file: string): Promise<void> {
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page
      .getByRole('button', { name: button, exact: typeof button === 'string' })
      .last()
      .click(),
  ]);
  await chooser.setFiles(file);
}

/** From the welcome page to the open wallet. */
export async function restore(page: Page, file: string, secret: string, recovery = false): Promise<void> {
  await page.getByRole('button', { name: 'Restore my wallet' }).click();
  await chooseFile(page, 'Choose a backup file', file);
  if (recovery) await page.getByRole('radio', { name: 'Recovery phrase' }).click();
  await page.getByRole('textbox').fill(secret);
  await page.getByRole('button', { name: 'Review backup' }).click();
  await page.getByText('Backup authenticated').waitFor();
  await page.getByRole('button', { name: 'Restore backup' }).click();
  await page.getByText('Activity', { exact: true }).waitFor();
}

/** Opens a backup at the third attempt: whoever has mistyped the passphrase, or forgotten it, goes on typing. */
export async function openBackup(page: Page): Promise<void> {
  const type = async (secret: string) => {
    await page.keyboard.press('ControlOrMeta+A');
    await page.keyboard.type(secret);
    await page.keyboard.press('Enter');
  };
  await page.getByLabel('Backup passphrase').click();
  await page.keyboard.press('Enter');
  const forgotten = page.getByRole('alert').getByText('Enter the passphrase.');
  await forgotten.waitFor();
  await page.keyboard.type('n');
  await forgotten.waitFor({ state: 'detached' });
  await type('not the passphrase');
  await page.getByText('Could not ').first().waitFor();
  await type(PASSPHRASE);
}
