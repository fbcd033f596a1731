import { beforeAll, expect, test } from 'vitest';
import { addMessages } from '../localization/translate';
import { assertNewPassphrase, loadPassphraseRules, passwordStrength } from './passphrase';

const short = 'Use at least 12 characters';
const long = 'Use no more than 128 characters';
const weak = 'Use several unrelated words or a password manager';
const random = 'x7#Lq9!vPz2wK4$mRt8@';

beforeAll(loadPassphraseRules);

test.each([
  ['', 'Weak', [short, weak]],
  [random.slice(0, 11), 'Needs improvement', [short]],
  [random.slice(0, 12), 'Strong', []],
  ['ﬃ'.repeat(4), 'Weak', [weak]], // four ligatures are twelve letters
  ['violet harbour tractor lemonade', 'Strong', []],
  ['quonda123456', 'Weak', [weak]],
  ['Summer house fund', 'Weak', [weak]], // the wallet's name
  [random.repeat(7).slice(0, 128), 'Strong', []],
  [random.repeat(7).slice(0, 129), 'Weak', [long, weak]],
])('"%s" is judged "%s"', (passphrase, label, checks) => {
  const strength = passwordStrength(passphrase, ['Summer house fund', '']);
  expect(strength).toMatchObject({ label, checks, valid: checks.length === 0 });
});

test('a refused passphrase reports its first failed rule', () => {
  expect(() => assertNewPassphrase('abc')).toThrow(short);
  expect(() => assertNewPassphrase(random.repeat(7))).toThrow(long);
  expect(() => assertNewPassphrase(random)).not.toThrow();
});

test('the judgement speaks the language of the screen, the error that of the source', () => {
  addMessages({ fr: { [short]: 'Au moins 12 caractères' } });
  expect(passwordStrength('abc', [], 'fr').checks[0]).toBe('Au moins 12 caractères');
  expect(() => assertNewPassphrase('abc')).toThrow(short);
});
