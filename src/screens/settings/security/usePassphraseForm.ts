import { currentLanguage } from '../../../localization/presentation';
import { usePasswordStrength } from '../../../ui/interaction/usePasswordStrength';
import { useRefusal } from '../../../ui/interaction/useRefusal';
import { useTypedSecrets } from '../../../ui/interaction/useTypedSecrets';
import type { PassphraseStrength } from '../../../vault/passphrase';

interface TypedPassphrases {
  readonly current: string;
  /** The recovery phrase, kept apart from the passphrase: switching between them loses neither. */
  readonly phrase: string;
  /** The phrase stands in for the current passphrase. */
  readonly recovery: boolean;
  readonly next: string;
  readonly confirmation: string;
}

export interface PassphraseForm {
  readonly typed: TypedPassphrases;
  /** What proves that the vault's owner is typing. */
  readonly secret: string;
  /** Of the new passphrase. */
  readonly strength: PassphraseStrength;
  readonly ready: boolean;
  /** Somebody wanted to go on before that, and is told what is wrong. */
  readonly flawsTold: boolean;
  readonly tellFlaws: () => void;
  readonly retelling: boolean;
  readonly change: (change: Partial<TypedPassphrases>) => void;
  readonly clear: () => void;
}

const NOTHING: TypedPassphrases = { current: '', phrase: '', recovery: false, next: '', confirmation: '' };

/** The passphrase in force, or the recovery phrase, and a new passphrase that is typed twice. */
export function usePassphraseForm(walletName: string): PassphraseForm {
  const [typed, setTyped] = useTypedSecrets(NOTHING);
  const { next, confirmation } = typed;
  const secret = typed.recovery ? typed.phrase : typed.current;
  const strength = usePasswordStrength(next, [walletName], currentLanguage());
  const [flawsTold, tellFlaws, retelling] = useRefusal(typed);
  return {
    typed,
    secret,
    strength,
    ready: secret !== '' && next !== secret && confirmation === next && strength.valid,
    flawsTold,
    tellFlaws,
    retelling,
    change: (change) => setTyped((before) => ({ ...before, ...change })),
    clear: () => setTyped(NOTHING),
  };
}
