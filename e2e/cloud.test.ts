import type { Page } from 'playwright';
import { expect } from 'vitest';
import { choosePlaces, openBackup, restore, saveBackup } from './backupFiles.ts';
import type { Device, DeviceOptions } from './device.ts';
import type { GoogleSite } from './googleSite.ts';
import { addExpense, createVault, PASSPHRASE, PHOTO } from './person.ts';
import { holdsSecret } from './storedData.ts';
import { test } from './test.ts';

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

/** An account that is empty, also when a test is tried again. */
function signInTo({ google }: GoogleSite, account: string): void {
  google.folder(account).clear();
  google.account = account;
}

async function openCloudPage(page: Page): Promise<void> {
  await page.getByRole('tab', { name: 'Settings' }).click();
  await button(page, /^Backup & restore/).click();
  await button(page, /^Backup & sync/).click();
}

async function openWallet(page: Page): Promise<void> {
  for (const closed of [/^Backup & sync/, /^Backup & restore/]) {
    await page.keyboard.press('Escape');
    await button(page, closed).waitFor();
  }
  await page.getByRole('tab', { name: 'Wallet' }).click();
}

/** From the page that asks where the backup is to the open wallet. */
async function restoreFromGoogle(page: Page, confirm = ['Restore backup']): Promise<void> {
  await button(page, 'Restore from Google Drive').click();
  await button(page, 'Connect Google Drive').click();
  await button(page, /Latest backup$/).click(); // of a vault that this device does not have
  await openBackup(page);
  for (const press of confirm) await button(page, press).click();
  await page.getByText('Activity', { exact: true }).waitFor();
}

/** A phone whose vault has one entry and is synchronised, on the page of the cloud. */
async function syncedPhone(openDevice: (options?: DeviceOptions) => Promise<Device>, site: GoogleSite): Promise<Page> {
  const { page: phone } = await openDevice({ site });
  await createVault(phone);
  await addExpense(phone, { amount: '1234.56', name: 'Harbour lunch', category: 'Eating out' });
  await openCloudPage(phone);
  await button(phone, 'Connect Google Drive').click();
  await button(phone, 'Back up now').click();
  await phone.getByText('Encrypted Google Drive backup completed.').waitFor();
  await startSync(phone);
  return phone;
}

/** A phone and a desk that hold the same vault, both on the page of the cloud. */
async function sharedVault(openDevice: (options?: DeviceOptions) => Promise<Device>, site: GoogleSite) {
  const phone = await syncedPhone(openDevice, site);

  const { page: desk } = await openDevice({ site, width: 1280, height: 800 });
  await button(desk, 'Restore my wallet').click();
  await restoreFromGoogle(desk);
  await button(desk, /^Harbour lunch/).waitFor();
  await openCloudPage(desk);
  await startSync(desk);
  return { phone, desk };
}

async function startSync(page: Page): Promise<void> {
  await button(page, 'Enable Google Drive sync').click();
  await page.getByText(/^Last synced/).waitFor();
}

async function reconnect(page: Page): Promise<void> {
  await button(page, 'Connect Google Drive').click();
  await page.getByText('Connecting…').waitFor();
  await page.getByText('Connecting…').waitFor({ state: 'detached' });
}

async function syncNow(page: Page): Promise<void> {
  await button(page, 'Sync now').click();
  await page
    .getByRole('status')
    .getByText(/^(Sync completed\.|Review sync conflicts)$/)
    .waitFor(); // as a screen reader tells it
}

/** From the page of the cloud and back to it. */
async function changeLunch(page: Page, amount: string): Promise<void> {
  await openWallet(page);
  await button(page, /^Harbour lunch/).click();
  await button(page, 'Edit Transaction').click();
  await page.getByLabel('Transaction amount').fill(amount);
  await button(page, 'Save Transaction').click();
  await page.getByLabel('Transaction amount').waitFor({ state: 'hidden' });
  await openCloudPage(page);
}

test('two devices share a vault that Google cannot read', async ({ openDevice, site }) => {
  signInTo(site, 'one');
  const { phone, desk } = await sharedVault(openDevice, site);
  await openWallet(desk);
  await addExpense(desk, { amount: '20', name: 'Ferry home', category: 'Eating out' });
  await openCloudPage(desk);
  await syncNow(desk);
  await syncNow(phone);
  await openWallet(phone);
  await button(phone, /^Ferry home/).waitFor();

  const secrets = ['Harbour lunch', '1234.56', '123456', 'Everyday', PASSPHRASE];
  expect(site.google.folder().size).toBeGreaterThan(2);
  for (const { bytes, name, description = '' } of site.google.folder().values()) {
    const all = Buffer.concat([bytes, Buffer.from(name + description)]);
    expect(
      secrets.filter((secret) => holdsSecret(all, secret)),
      name,
    ).toEqual([]);
  }
});

test('a device with a wallet of its own comes to share another’s by the way that its help names', async ({
  openDevice,
  site,
}) => {
  signInTo(site, 'strangers');
  const phone = await syncedPhone(openDevice, site);

  const { page: desk } = await openDevice({ site, width: 1280, height: 800 });
  await createVault(desk, { walletName: 'Own' });
  await openCloudPage(desk);
  await button(desk, 'Connect Google Drive').click();
  await startSync(desk); // which finds nothing of the other vault
  await button(desk, 'Restore a backup').click();
  await button(desk, 'Load backup versions').click();
  await button(desk, /MB|KB|kB/)
    .first()
    .click();
  await desk.getByLabel('Backup passphrase').fill(PASSPHRASE);
  await button(desk, 'Preview selected backup').click();
  await button(desk, 'About How restore works').click();
  const help = await desk.getByText(/^This restores a copy/).innerText();
  const [lock = '', restore = ''] = Array.from(help.matchAll(/“(.+?)”/g), ([, name]) => name);
  await button(desk, 'Close help').click();
  await button(desk, 'Cancel').click();
  await button(desk, lock).click();
  await button(desk, restore).click();
  await restoreFromGoogle(desk, ['Review replacement', 'Replace all local wallets']);
  await openCloudPage(desk);
  await startSync(desk);

  await openWallet(phone);
  await addExpense(phone, { amount: '20', name: 'Ferry home', category: 'Eating out' });
  await openCloudPage(phone);
  await syncNow(phone);
  await syncNow(desk);
  await openWallet(desk);
  await button(desk, /^Harbour lunch/).waitFor();
  await button(desk, /^Ferry home/).waitFor();
});

test('what both devices have changed differently is decided once, by their owner', async ({ openDevice, site }) => {
  signInTo(site, 'decisions');
  const { phone, desk } = await sharedVault(openDevice, site);
  await changeLunch(phone, '30');
  await changeLunch(desk, '40');
  await syncNow(phone);
  await syncNow(desk);
  await button(desk, 'Review sync conflicts').waitFor();
  expect(await button(desk, 'Dismiss notice').count()).toBe(0); // it would point to this page
  await desk.keyboard.press('Escape');
  await button(desk, 'Dismiss notice').waitFor();
  await button(desk, 'Review sync conflicts').click(); // in the list of the settings, which leads there at once
  await desk.getByText(/Reviewed 0 of 1/).waitFor();
  await desk.keyboard.press('Escape');
  await button(desk, /^Backup & sync/).click();
  await button(desk, 'Review sync conflicts').click();
  await desk.getByRole('radio', { name: /cloud version.*\$30\.00/ }).click();
  await desk.keyboard.press('Escape');
  await button(desk, 'Review sync conflicts').click(); // after a look at another page the choice still stands
  await desk.getByText(/Reviewed 1 of 1/).waitFor();

  await openWallet(phone);
  await addExpense(phone, { amount: '20', name: 'Ferry home', category: 'Eating out' });
  await openCloudPage(phone);
  await syncNow(phone); // which leaves the question on the desk as it is
  await button(desk, 'Confirm sync choices').click();
  await desk.getByText('No conflicts to review.').waitFor();
  await desk.keyboard.press('Escape');
  await openWallet(desk);
  await button(desk, /^Harbour lunch.*30\.00/).waitFor();
  await syncNow(phone);
  expect(await button(phone, 'Review sync conflicts').count()).toBe(0);
});

test('a full account and a withdrawn right are told, and there is a way out of both', async ({ openDevice, site }) => {
  const { google } = site;
  signInTo(site, 'troubles');
  const { page } = await openDevice({ site });
  await createVault(page);
  await openCloudPage(page);
  await button(page, 'Connect Google Drive').click();
  google.faultOf = ({ path }) => (path.startsWith('/upload/') ? 'full' : undefined);
  await button(page, 'Back up now').click();
  await page
    .getByText(/^Google Drive storage is full/)
    .first()
    .waitFor();

  google.faultOf = () => undefined;
  google.withdraw();
  await button(page, 'Back up now').click();
  await page
    .getByText(/Reconnect Google/)
    .first()
    .waitFor();
  await reconnect(page);
  await button(page, 'Advanced').click();
  await button(page, 'Load backup versions').click();
  await page.getByText('No backups found in this account.').waitFor();
  await button(page, 'Disconnect Google').click();
  await button(page, 'Disconnect Google').waitFor({ state: 'detached' });
  // Nor does the site keep a right to the Drive, neither from the first sign-in nor from the second.
  expect(google.log.filter(({ path }) => path === '/api/google/disconnect')).toHaveLength(2);
  await page.keyboard.press('Escape');
  await button(page, 'Connect Google Drive').waitFor();
});

test('a backup goes on without its page, and the wallet tells when it fails', async ({ openDevice, site }) => {
  signInTo(site, 'slow');
  const { page } = await openDevice({ site });
  await createVault(page);
  await openCloudPage(page);
  await button(page, 'Connect Google Drive').click();
  await button(page, 'Back up now').waitFor();
  const { promise: answered, resolve: answer } = Promise.withResolvers<void>();
  await page.route(/\/upload\//, async (route) => {
    await answered;
    await route.abort('connectionreset');
  });
  await button(page, 'Back up now').click();
  await openWallet(page);
  await openCloudPage(page);
  await button(page, 'Working…').waitFor();
  await openWallet(page);
  answer();
  await page.getByText(/^Cloud connection/).waitFor();
});

test('a backup without its photos is told as such until Google is connected again', async ({ openDevice, site }) => {
  signInTo(site, 'photos');
  const { phone, desk } = await sharedVault(openDevice, site);
  await openWallet(phone);
  await button(phone, /^Harbour lunch/).click();
  const chooser = phone.waitForEvent('filechooser');
  await button(phone, 'Add photo').click();
  await (await chooser).setFiles(PHOTO);
  await button(phone, 'Preview receipt').waitFor();
  await phone.keyboard.press('Escape');
  await openCloudPage(phone);
  await syncNow(phone);
  await syncNow(desk);

  site.google.withdraw();
  await button(desk, 'Sync now').click();
  await desk.keyboard.press('Escape');
  await button(desk, 'Dismiss notice').click(); // that sync is paused, which would stand in the reminder's place
  await desk.getByRole('tab', { name: 'Wallet' }).click();
  // Something that is in no backup: the desk can have made one by itself since the photo came.
  await addExpense(desk, { amount: '3', name: 'Stamps', category: 'Groceries' });
  await desk.getByRole('tab', { name: 'Settings' }).click();
  await desk.getByRole('switch', { name: 'Remind me to back up changes' }).click();
  await choosePlaces(desk);
  await button(desk, 'Save backup file').click();
  await desk.getByText('The copy was made, but some receipts are missing: 1. Reconnect Google').waitFor();
  await desk.getByRole('tab', { name: 'Wallet' }).click();
  const reminder = desk.getByText('Save a backup of your latest changes.');
  await reminder.waitFor();

  await desk.getByRole('tab', { name: 'Settings' }).click();
  await button(desk, 'Save backup file').click();
  await reconnect(desk);
  await button(desk, 'Save backup file').click();
  await desk.getByText('Encrypted backup saved.').waitFor();
  await desk.getByText('No changes since a confirmed backup of all wallets.').waitFor();
  await desk.getByRole('tab', { name: 'Wallet' }).click();
  await reminder.waitFor({ state: 'detached' });

  const { page: next } = await openDevice();
  await restore(next, await saveBackup(desk), PASSPHRASE);
  await button(next, /^Harbour lunch/).click();
  await button(next, 'Preview receipt').click();
  await next.getByLabel('Receipt image').waitFor();
});
