import { updateWalletPreferences, type WalletPreferences } from '../../ledger/wallet/preferences';
import { fetchCatalog } from '../../localization/loadCatalog';
import {
  type AppearancePreference,
  loadAppearancePreference,
  saveAppearancePreference,
  saveLanguagePreference,
} from '../../vault/deviceItems';
import { changeWallet, noticeFailure } from '../commits';
import type { Root } from '../root';
import { updateDeviceSettings } from '../storeDeviceSettings';

/** Changes how the wallet is shown that is open at the call. */
export function updatePreferences(root: Root, patch: WalletPreferences): Promise<void> {
  return noticeFailure(root, () => changeWallet(root, (wallet) => updateWalletPreferences(wallet, patch)));
}

/** The calendar need not introduce its add button on this device any more. */
export async function noteCalendarAddHint(root: Root): Promise<void> {
  const introHints = root.state.get().deviceSettings?.introHints;
  if (introHints?.calendarAdd) return;
  try {
    await updateDeviceSettings(root, { introHints: { ...introHints, calendarAdd: true } });
  } catch {
    // At worst the introduction comes once more.
  }
}

/** Sets the language of the app on this device. Wallets with a language of their own keep it. */
export async function chooseAppLanguage(root: Root, language: string): Promise<void> {
  await fetchCatalog(language);
  const { assertCurrent } = root.session.capture();
  await root.appWrites.enqueue(async () => {
    assertCurrent();
    await saveLanguagePreference(language);
    assertCurrent();
    root.state.set({ appLanguage: language });
  });
}

/** Shows the app in light or dark at once, and as before when that can't be stored. */
export async function chooseAppearance(root: Root, appearance: AppearancePreference): Promise<void> {
  const { appearance: previous } = root.state.get();
  root.state.set({ appearance });
  const store = () => root.appWrites.enqueue(() => saveAppearancePreference(appearance));
  await noticeFailure(root, store).catch(async () => {
    root.state.set({ appearance: await loadAppearancePreference().catch(() => previous) });
  });
}

/** The person has read what the root had to say. */
export function dismissNotice(root: Root): void {
  root.state.set({ notice: '' });
}
