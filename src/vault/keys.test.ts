import { expect, test } from 'vitest';
import { createVaultKeys, unlockWithPassphrase, unlockWithRecovery } from './keys';

test('either secret opens the vault', async () => {
  const { dataKey, header, recoveryPhrase } = await createVaultKeys('violet harbour tractor lemonade');
  expect(await unlockWithPassphrase(header, 'violet harbour tractor lemonade')).toEqual(dataKey);
  expect(await unlockWithRecovery(header, `  ${recoveryPhrase.toUpperCase().replaceAll(' ', '\n\t ')} `)).toEqual(
    dataKey,
  );
});
