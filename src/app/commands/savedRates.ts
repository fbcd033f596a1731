import { confirmRateReviewed, removeRatePolicy, saveRatePolicy } from '../../ledger/rates/savedRates';
import type { RateSettingsAction } from '../../ledger/requests';
import type { Wallet } from '../../ledger/types';
import { changeWallet } from '../commits';
import type { Root } from '../root';

export function changeSavedRates(root: Root, action: RateSettingsAction): Promise<void> {
  return changeWallet(root, (wallet) => withAction(wallet, action));
}

function withAction(wallet: Wallet, action: RateSettingsAction): Wallet {
  switch (action.kind) {
    case 'save':
      return saveRatePolicy(wallet, action.review);
    case 'reviewed':
      return confirmRateReviewed(wallet, action.id, action.revision, action.confirmed);
    case 'remove':
      return removeRatePolicy(wallet, action.id, action.revision, action.confirmed);
  }
}
