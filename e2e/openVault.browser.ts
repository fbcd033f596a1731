import { rotateRecovery } from '../src/app/commands/recoveryPhrase';
import { lock } from '../src/app/gate/locking';
import { type Root, unlockedVault } from '../src/app/root';
import { openedVault, PASSPHRASE, saveLunch } from '../src/app/testing/testRoot';

/** Lives as long as the page, as it does in the app. */
let root: Root;

/** Leaves a new vault open, with one expense and with a new recovery phrase that its owner has not confirmed yet. */
export async function openVault(expense: string) {
  ({ root } = await openedVault());
  await saveLunch(root, { name: expense });
  const { phrase } = await rotateRecovery(root, PASSPHRASE);
  return { passphrase: PASSPHRASE, phrase, dataKey: [...(unlockedVault(root)?.dataKey ?? [])] };
}

export const lockVault = () => lock(root);
