import { currentLanguage } from '../../../localization/presentation';
import { usePasswordStrength } from '../../../ui/interaction/usePasswordStrength';
import type { PassphraseStrength } from '../../../vault/passphrase';
import { useTypedSecrets } from '../useTypedSecrets';

interface TypedPassphrases {
  readonly current: string;
  readonly next: string;
  readonly confirmation: string;
}

export interface PassphraseForm {
  readonly typed: TypedPassphrases;
  /** Of the new one. */
  readonly strength: PassphraseStrength;
  readonly ready: boolean;
  readonly change: (change: Partial<TypedPassphrases>) => void;
  readonly clear: () => void;
}

const NOTHING: TypedPassphrases = { current: '', next: '', confirmation: '' };

/** The passphrase in force, and a new one that is typed twice. */
export function usePassphraseForm(walletName: string): PassphraseForm {
  const [typed, setTyped] = useTypedSecrets(NOTHING);
  const { current, next, confirmation } = typed;
  const strength = usePasswordStrength(next, [walletName], currentLanguage());
  return {
    typed,
    strength,
    ready: current !== '' && next !== current && confirmation === next && strength.valid,
    change: (change) => setTyped((before) => ({ ...before, ...change })),
    clear: () => setTyped(NOTHING),
  };
}
