import type { CloudSettings } from '../../ledger/cloudTypes';
import { withFieldsOf } from '../../ledger/fields';
import {
  createVaultKeys,
  type DataKey,
  prepareRecoveryPhrase,
  rewrapRecoveryKey,
  type VaultHeader,
  type VaultKeys,
} from '../keys';
import { assertPassphrase, WRONG_PASSPHRASE } from './assertPassphrase';
import { areWordsOf, WRONG_WORDS } from './phraseWords';

/** A new recovery phrase. Nothing stored changes before its owner has proved to have written it down. */
export interface RecoveryReplacement {
  readonly phrase: string;
  /** The words to ask for, counted from 0. */
  readonly confirmationIndexes: readonly number[];
  /** Takes the words asked for, in their order, and saves. After a failure it can be called again. */
  confirm(words: readonly string[]): Promise<void>;
  /** Gives it up. What is being saved already is saved to the end. */
  cancel(): void;
}

const CONFIRMATION_INDEXES = [2, 6, 10] as const;

/** The vault keeps its data key and gets a new phrase. */
export function prepareRecoveryReplacement(
  header: VaultHeader,
  dataKey: DataKey,
  save: (rewrapped: VaultHeader) => Promise<void>,
): RecoveryReplacement {
  const ownKey = dataKey.slice() as DataKey;
  const phrase = prepareRecoveryPhrase();
  return replacementOf({
    phrase,
    ownKey,
    ended: 'This replacement is no longer available. Generate a new phrase.',
    save: async () => save(await rewrapRecoveryKey(header, ownKey, phrase)),
  });
}

/** The vault gets another id, data key, passphrase and phrase; `save` writes everything again under them. */
export async function prepareVaultRekey(
  header: VaultHeader,
  dataKey: DataKey,
  passphrase: string,
  newPassphrase: string,
  userInputs: readonly string[],
  assertCurrent: () => void,
  save: (keys: VaultKeys) => Promise<void>,
): Promise<RecoveryReplacement> {
  assertCurrent();
  if (newPassphrase === passphrase) throw new Error('Choose a new passphrase for the new encryption key.');
  await assertPassphrase({ header, dataKey }, passphrase, WRONG_PASSPHRASE, assertCurrent);
  const keys = await createVaultKeys(newPassphrase, userInputs);
  try {
    assertCurrent();
  } catch (error) {
    keys.dataKey.fill(0);
    throw error;
  }
  return replacementOf({
    phrase: keys.recoveryPhrase,
    ownKey: keys.dataKey,
    ended: 'This replacement is no longer available. Start again.',
    assertCurrent,
    save: () => save(keys),
  });
}

interface ReplacementParts {
  readonly phrase: string;
  /** Wiped when the replacement has ended, one way or the other. */
  readonly ownKey: DataKey;
  /** The message for whoever confirms after that. */
  readonly ended: string;
  readonly assertCurrent?: () => void;
  readonly save: () => Promise<void>;
}

function replacementOf({ phrase, ownKey, ended, assertCurrent, save }: ReplacementParts): RecoveryReplacement {
  let state: 'open' | 'saving' | 'ended' = 'open';
  let cancelled = false;
  const end = () => {
    state = 'ended';
    ownKey.fill(0);
  };
  return {
    phrase,
    confirmationIndexes: CONFIRMATION_INDEXES,
    async confirm(words) {
      if (state !== 'open') throw new Error(ended);
      assertCurrent?.();
      if (!areWordsOf(phrase, CONFIRMATION_INDEXES, words)) throw new Error(WRONG_WORDS);
      state = 'saving';
      try {
        await save();
      } catch (error) {
        state = 'open';
        if (cancelled) end();
        throw error;
      }
      end();
    },
    cancel() {
      cancelled = true;
      if (state === 'open') end();
    },
  };
}

/** What a wallet keeps when its vault is re-keyed. Connections and synchronisation belong to the old vault. */
export function rekeyCloudState(cloud: CloudSettings): CloudSettings {
  return withFieldsOf({}, cloud, [
    'retention',
    'automaticBackups',
    'googleDrive',
    'icloudBackup',
    'fileBackup',
    'iCloudDrive',
  ]);
}
