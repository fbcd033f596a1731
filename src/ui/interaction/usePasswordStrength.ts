import { useEffect, useState } from 'react';
import { tr } from '../../localization/translate';
import type { MissingFileError } from '../../platform/missingFile';
import { loadPassphraseRules, type PassphraseStrength, passwordStrength } from '../../vault/passphrase';

const PAUSE_MS = 200;
/** A browser that is offline cannot load the rules. */
const RETRY_MS = 2000;

/** Judges a new passphrase when typing pauses. Until then it is a placeholder that is not valid. */
export function usePasswordStrength(
  passphrase: string,
  userInputs: readonly string[],
  language: string,
  enabled = true,
): PassphraseStrength {
  const request = enabled ? JSON.stringify([passphrase, userInputs, language]) : '';
  const [judged, setJudged] = useState<{ readonly request: string; readonly strength: PassphraseStrength }>();

  useEffect(() => {
    if (!request) {
      setJudged(undefined);
      return undefined;
    }
    let wanted = true;
    const judge = async () => {
      try {
        await loadPassphraseRules();
      } catch (error) {
        if (!wanted) return;
        setJudged({ request, strength: unjudged(tr((error as MissingFileError).message, language)) });
        timer = setTimeout(judge, RETRY_MS);
        return;
      }
      if (!wanted) return;
      const [typed, inputs, tag] = JSON.parse(request) as [string, string[], string];
      setJudged({ request, strength: passwordStrength(typed, inputs, tag) });
    };
    let timer = setTimeout(judge, PAUSE_MS);
    return () => {
      wanted = false;
      clearTimeout(timer);
    };
  }, [request, language]);

  if (request && judged?.request === request) return judged.strength;
  return unjudged(tr('Checking passphrase…', language));
}

const unjudged = (why: string): PassphraseStrength => ({ score: 0, label: '…', checks: [why], valid: false });
