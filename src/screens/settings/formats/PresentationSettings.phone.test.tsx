import { expect, jest, test } from '@jest/globals';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { testWallet } from '../../../ledger/testing/records';
import type { WalletSettings } from '../../../ledger/types';
import { updateWalletPreferences, type WalletPreferences } from '../../../ledger/wallet/preferences';
import type { FormattingPreferences } from '../../../localization/presentation';
import { defaultDeviceSettings, effectiveFormats } from '../../../vault/deviceSettings';
import { PresentationSettings } from './PresentationSettings';

/** On the topmost page. */
const press = (name: RegExp | string) => {
  const [button] = screen.getAllByRole('button', { name }).reverse();
  return button && fireEvent.press(button);
};
const choose = (name: string) => fireEvent.press(screen.getByRole('menuitem', { name }));

const DEVICE: FormattingPreferences = {
  locale: 'fr-CH',
  regionMode: 'fixed',
  numberStyle: 'latn',
  hourStyle: 'h23',
  dateOrder: 'dmy',
};
const deviceSettings = { ...defaultDeviceSettings(), formatting: DEVICE };

/** Shows the wallet as its changes leave it. */
async function openFormats(settings: Partial<WalletSettings>) {
  const held = { wallet: testWallet(settings) };
  const onUpdateFormatting = jest.fn(async (_formatting: FormattingPreferences) => undefined);
  const onSettings = async (patch: WalletPreferences) => {
    held.wallet = updateWalletPreferences(held.wallet, patch);
    await rerender(page());
  };
  const page = () => (
    <PresentationSettings
      state={held.wallet}
      deviceSettings={deviceSettings}
      appLanguage="en"
      onLanguage={jest.fn(async () => undefined)}
      onSettings={onSettings}
      onUpdateFormatting={onUpdateFormatting}
      onClose={jest.fn()}
    />
  );
  const { rerender } = await render(page());
  const formats = () => effectiveFormats(held.wallet.settings, deviceSettings, 'en-US');
  return { held, formats, onUpdateFormatting };
}

test('a wallet that follows the device has all its formats as its own once one of them changes', async () => {
  const { held, formats } = await openFormats({ formattingScope: 'device', locale: 'en-US' });
  await press('Customize formats');
  await press(/^Date order/);
  await choose('Year, Month, Day');
  expect(held.wallet.settings.formattingScope).toBe('wallet');
  expect(formats()).toEqual({ ...DEVICE, dateOrder: 'ymd' });
});

test('to go its own way changes no format, and back and forth neither', async () => {
  const fresh = await openFormats({ formattingScope: 'device', locale: 'en-US' });
  await press(/^Formatting for this wallet/);
  await choose('Customize this wallet');
  expect(fresh.formats()).toEqual(DEVICE);
});

test('formats that a wallet had before it followed the device are there again afterwards', async () => {
  const old = await openFormats({ locale: 'ar-LB', numberStyle: 'arab', hourStyle: 'h12', dateOrder: 'dmy' });
  const own = old.formats();
  await press(/^Formatting for this wallet/);
  await choose('Follow device defaults');
  expect(old.formats()).toEqual(DEVICE);
  await press(/^Formatting for this wallet/);
  await choose('Customize this wallet');
  expect(old.formats()).toEqual(own);
});

test('the formats of the device change without the wallet, and show what they look like', async () => {
  const { held, onUpdateFormatting } = await openFormats({ formattingScope: 'wallet' });
  const { settings } = held.wallet;
  await press(/^Device formatting defaults/);
  await press(/^Number and date region/);
  await fireEvent.changeText(screen.getByLabelText('Search'), 'jp');
  await fireEvent.press(screen.getByRole('radio', { name: 'Japan' }));
  await press('Done');
  expect(onUpdateFormatting.mock.calls).toEqual([[{ ...DEVICE, locale: 'en-JP', regionMode: 'fixed' }]]);
  expect(held.wallet.settings).toBe(settings);
  expect(screen.getByText('6 Sept 2026, 14:30')).toBeTruthy();
});
