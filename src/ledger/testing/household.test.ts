import { expect, test } from 'vitest';
import { household } from './household';
import { TestVault } from './TestVault';

test('the household keeps its money as the app would', () => {
  const { wallets } = new TestVault(...household());
  expect(wallets.map(({ transactions }) => transactions.length)).toEqual([1012, 12]);
});
