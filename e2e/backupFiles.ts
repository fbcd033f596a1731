import { mkdtemp } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page } from 'playwright';
import type { Named } from './person.ts';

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
