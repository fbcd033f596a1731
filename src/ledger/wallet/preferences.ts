import { comma } from '../../localization/languages';
import { currentLanguage } from '../../localization/presentation';
import { tr } from '../../localization/translate';
import { definedFields } from '../fields';
import { requiredName } from '../names';
import type { Wallet, WalletSettings } from '../types';

const PREFERENCES = [
  'walletName',
  'locale',
  'formattingScope',
  'regionMode',
  'languageOverride',
  'numberStyle',
  'hourStyle',
  'dateOrder',
  'quickStartDismissed',
  'backupOnChanges',
  'backupChangesDismissedBasis',
] as const satisfies readonly (keyof WalletSettings)[];

export type WalletPreferences = Partial<Pick<WalletSettings, (typeof PREFERENCES)[number]>>;

/**
 * Changes how a wallet is shown; a preference without a value is taken away. Whatever touches money has a reviewed
 * action of its own.
 */
export function updateWalletPreferences(wallet: Wallet, patch: WalletPreferences): Wallet {
  const allowed: readonly string[] = PREFERENCES;
  if (!Object.keys(patch).every((key) => allowed.includes(key))) {
    throw new Error('Use the reviewed wallet action to change financial settings.');
  }
  const named = 'walletName' in patch ? { walletName: requiredName(patch.walletName, 'wallet') } : {};
  return {
    ...wallet,
    settings: definedFields({ ...wallet.settings, ...patch, ...named, updatedAt: new Date().toISOString() }),
  };
}

/** Says what the schedules recorded since the last time, or nothing. */
export function recurrenceNotice(posted: number, pending: number, language = currentLanguage()): string {
  const parts: string[] = [];
  if (posted !== 0) parts.push(tr('recurrence.posted', language, { count: posted }));
  if (pending !== 0) parts.push(tr('recurrence.pending', language, { count: pending }));
  return parts.join(comma(language));
}
