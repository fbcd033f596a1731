import { expect, test } from 'vitest';
import { testWallet } from '../testing/records';
import { recurrenceNotice, updateWalletPreferences, type WalletPreferences } from './preferences';

test('preferences change how a wallet is shown and nothing else', () => {
  const wallet = testWallet();
  const { settings } = updateWalletPreferences(wallet, { walletName: '  Home ', hourStyle: 'h23' });
  expect(settings).toMatchObject({ walletName: 'Home', hourStyle: 'h23', baseCurrency: 'EUR' });
  expect(settings.updatedAt > wallet.settings.updatedAt).toBe(true);
  const emptied = updateWalletPreferences(testWallet({ regionMode: 'device' }), { regionMode: undefined });
  expect(emptied.settings).not.toHaveProperty('regionMode');
  const financial = { hourStyle: 'h12', baseCurrency: 'USD' } as WalletPreferences;
  expect(() => updateWalletPreferences(wallet, financial)).toThrow('Use the reviewed wallet action');
  expect(() => updateWalletPreferences(wallet, { walletName: undefined })).toThrow('Enter a wallet name.');
});

test.each([
  [1, 0, '1 repeating transaction was logged'],
  [3, 2, '3 repeating transactions were logged, 2 amounts need confirmation'],
  [0, 1, '1 amount needs confirmation'],
  [0, 0, ''],
])('%i recorded and %i waiting', (posted, pending, notice) => {
  expect(recurrenceNotice(posted, pending, 'en')).toBe(notice);
});
