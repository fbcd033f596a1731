import { CHECK_NOTE } from '../../ledger/balanceCheck';
import { CORRECTION_CATEGORY } from '../../ledger/entries/prepare';
import type { Transaction } from '../../ledger/types';
import { tr } from '../../localization/translate';

// A balance check names and explains its correction itself, and the wallet keeps that in English.

export function entryTitle({ title, action }: Pick<Transaction, 'title' | 'action'>): string {
  return action === 'adjusted' && title === CORRECTION_CATEGORY ? tr(CORRECTION_CATEGORY) : title;
}

export function entryNote({ memo }: Pick<Transaction, 'memo'>): string | undefined {
  return memo === CHECK_NOTE ? tr(CHECK_NOTE) : memo;
}
