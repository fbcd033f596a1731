/**
 * Only devices with the same vault share changes. One that imports a backup into its own vault would sync that alone, so
 * these texts lead to the restore behind the lock, by the names that its controls have on the page.
 */
import { tr } from '../../localization/translate';

const wayThere = () => ({ lock: tr('Lock now'), restore: tr('Import a backup instead') });

/** For whoever looks at a backup while a vault is open. */
export function howToJoinThisDevice(): string {
  return tr(
    'This restores a copy. To share later changes across devices, cancel and choose “{lock}” in Settings, then “{restore}”. Restore a backup of the other device there. It replaces every wallet on this one. Then connect both devices to the same cloud provider and enable sync.',
    undefined,
    wayThere(),
  );
}

/** For whoever has the wallets here that another device should share. */
export function howToJoinOtherDevice(): string {
  return tr(
    'To share changes with a device that already has wallets, choose “{lock}” in Settings there, then “{restore}”, and restore a new backup from this device. It replaces those wallets. Then connect both devices to the same cloud provider and enable sync.',
    undefined,
    wayThere(),
  );
}
