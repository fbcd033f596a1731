/*
 * Checks how the device's settings are read from text, fitted to the vault that opens and turned
 * into the formats of one wallet. A single valid record for `vault-a` is the common base, and
 * cases spread it and change a few members, so that a difference in the result can be traced to
 * the change. Wallets are stubs with settings alone, which is as much as the resolver reads.
 */
import { describe, expect, test } from 'vitest';
import type { Wallet, WalletSettings } from '../ledger/types';
import {
  type DeviceSettings,
  defaultDeviceFormatting,
  defaultDeviceSettings,
  effectiveFormats,
  parseDeviceSettings,
  resolveDeviceSettings,
} from './deviceSettings';

const settings = defaultDeviceSettings('vault-a', 300);
const formatting = defaultDeviceFormatting();

function wallet(changes: Partial<WalletSettings>): Wallet {
  const stored = { autoLockSeconds: 900, backupReminder: 'off', transactionsAtLastReminder: 10, ...changes };
  return { settings: stored } as Wallet;
}

describe('stored text', () => {
  test.each<[string, object]>([
    ['as written', {}],
    ['with a member from elsewhere', { later: { any: 'thing' } }],
    ['with other hints only', { introHints: { somethingElse: 5 } }],
  ])('%s reads back', (_, changes) => {
    const stored = { ...settings, ...changes };
    // The parser hands back the very value it checked. If it copied the members it knows instead,
    // the second and third rows would lose theirs here.
    expect(parseDeviceSettings(JSON.stringify(stored))).toEqual(stored);
  });

  // Limits are passed by just one: 513 characters where 512 are allowed, 129 where 128 are. 120
  // seconds is refused because the period must be 0, 60, 300 or 900.
  test.each<unknown>([
    5,
    [settings],
    { ...settings, version: 2 },
    { ...settings, autoLockSeconds: 120 },
    { ...settings, backupVaultId: 'x'.repeat(513) },
    { ...settings, backupReminder: 'daily' },
    { ...settings, transactionsAtLastReminder: -1 },
    { ...settings, introHints: [] },
    { ...settings, introHints: { calendarAdd: 'yes' } },
    { ...settings, formatting: { ...formatting, locale: 'x'.repeat(129) } },
    { ...settings, formatting: { ...formatting, locale: 'not a locale' } },
    { ...settings, formatting: { ...formatting, numberStyle: 'roman' } },
  ])('of another shape is refused: %j', (stored) => {
    const message = 'The device security settings could not be read. Restart Quonda before unlocking.';
    expect(() => parseDeviceSettings(JSON.stringify(stored))).toThrow(message);
  });
});

describe('settings for a vault that opens', () => {
  test('keep what belongs to it and fill in what an earlier version lacked', () => {
    const { formatting: _, backupOnChanges: __, ...stored } = { ...settings, backupReminder: 'weekly' } as const;
    // One wallet with `true` is enough, but only because the stored record lacks the member; a
    // stored `false` would win over the wallets.
    const resolved = resolveDeviceSettings(stored, 'vault-a', [wallet({}), wallet({ backupOnChanges: true })]);
    expect(resolved).toEqual({ ...stored, formatting, backupOnChanges: true });
  });

  test('start its reminders over when they belonged to another vault', () => {
    const stored: DeviceSettings = {
      ...settings,
      backupReminder: 'weekly',
      backupReminderNotificationId: 'n',
      transactionsAtLastReminder: 40,
      introHints: { calendarAdd: true },
    };
    // The lock period of 300 and the hints survive the change of vault, while the reminder choice,
    // its notification id and the count of 40 do not.
    const expected = { ...defaultDeviceSettings('vault-b', 300), introHints: { calendarAdd: true } };
    expect(resolveDeviceSettings(stored, 'vault-b')).toEqual(expected);
  });

  test('come from its wallets when the device has none', () => {
    const monthly = wallet({ backupReminder: 'monthly', backupReminderNotificationId: 'n' });
    // The shortest period wins, min(900, 60) = 60, and the counts add up, 10 + 10 = 20. The
    // notification id carries over because a single wallet reminds.
    expect(resolveDeviceSettings(undefined, 'vault-a', [monthly, wallet({ autoLockSeconds: 60 })])).toEqual({
      ...defaultDeviceSettings('vault-a', 60),
      backupReminder: 'monthly',
      backupReminderNotificationId: 'n',
      transactionsAtLastReminder: 20,
    });
    // Two wallets that remind: neither choice speaks for the device.
    const two = resolveDeviceSettings(undefined, 'vault-a', [monthly, wallet({ backupReminder: 'weekly' })]);
    expect(two).toMatchObject({ backupReminder: 'off' });
    expect(two).not.toHaveProperty('backupReminderNotificationId');
  });
});

test.each<[Partial<WalletSettings>, object]>([
  [{ formattingScope: 'device' }, { ...formatting, locale: 'fr-CA' }],
  [{}, { ...formatting, locale: 'en-US', regionMode: 'fixed' }],
  [
    { regionMode: 'device', hourStyle: 'h23' },
    { ...formatting, locale: 'fr-CA', hourStyle: 'h23' },
  ],
])('a wallet with %j is shown in its formats', (own, expected) => {
  const walletSettings = { locale: 'en-US', ...own } as WalletSettings;
  // `fr-CA` is stored nowhere, so it shows up only where the region mode in force is `device`. The
  // second row has no mode, which counts as `fixed` and keeps `en-US`.
  expect(effectiveFormats(walletSettings, settings, 'fr-CA')).toEqual(expected);
});
