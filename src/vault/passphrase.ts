import type { ZxcvbnFactory } from '@zxcvbn-ts/core';
import { text, tr } from '../localization/translate';
import { loadFile } from '../platform/missingFile';

export const MAX_NEW_PASSPHRASE_LENGTH = 128;
const MIN_NEW_PASSPHRASE_LENGTH = 12;

export interface PassphraseStrength {
  /** 0 is guessed at once, 4 resists for good. */
  readonly score: number;
  readonly label: string;
  /** The failed rules, as texts to show. */
  readonly checks: readonly string[];
  readonly valid: boolean;
}

let estimator: ZxcvbnFactory | undefined;

/** Loads the word lists, which are larger than the rest of the app. The functions below need them. */
export async function loadPassphraseRules(): Promise<void> {
  if (estimator) return;
  const loading = () =>
    Promise.all([
      import('@zxcvbn-ts/core'),
      import('@zxcvbn-ts/language-common'),
      import('@zxcvbn-ts/language-en'),
      import('@zxcvbn-ts/language-fr'),
    ]);
  const [{ ZxcvbnFactory }, common, english, french] = await loadFile(loading);
  estimator = new ZxcvbnFactory({
    graphs: common.adjacencyGraphs,
    dictionary: { ...common.dictionary, ...english.dictionary, ...french.dictionary },
  });
}

export function passwordStrength(
  passphrase: string,
  userInputs: readonly string[] = [],
  language = 'en',
): PassphraseStrength {
  const { score, issues } = judge(passphrase, userInputs);
  const valid = issues.length === 0;
  const label = valid ? text('Strong') : score >= 2 ? text('Needs improvement') : text('Weak');
  return { score, label: tr(label, language), checks: issues.map((issue) => tr(issue, language)), valid };
}

/** For new passphrases only: one that exists is never judged again. */
export function assertNewPassphrase(passphrase: string, userInputs: readonly string[] = []): void {
  const [issue] = judge(passphrase, userInputs).issues;
  if (issue) throw new Error(issue);
}

/** Lengths count the NFKC form, because the key is derived from it. */
function judge(passphrase: string, userInputs: readonly string[]): { score: number; issues: string[] } {
  const candidate = passphrase.normalize('NFKC');
  const score = strengthScore(candidate, userInputs);
  const issues: string[] = [];
  if (candidate.length < MIN_NEW_PASSPHRASE_LENGTH) issues.push(text('Use at least 12 characters'));
  if (candidate.length > MAX_NEW_PASSPHRASE_LENGTH) issues.push(text('Use no more than 128 characters'));
  if (score < 4) issues.push(text('Use several unrelated words or a password manager'));
  return { score, issues };
}

function strengthScore(candidate: string, userInputs: readonly string[]): number {
  if (!estimator) throw new Error('the passphrase rules have not been loaded');
  // The cost of an estimate grows with the length.
  if (candidate.length > MAX_NEW_PASSPHRASE_LENGTH) return 0;
  const known = ['quonda', ...userInputs.map((input) => input.normalize('NFKC'))].filter((input) => input !== '');
  try {
    return estimator.check(candidate, known).score;
  } finally {
    estimator.check(''); // it remembers the last text it judged
  }
}
