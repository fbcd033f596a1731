import * as fc from 'fast-check';
import { test } from 'vitest';
import { assertSnapshotAdmissible, canonicalSnapshotForWrite } from './snapshot/canonical';
import { anyWallets } from './testing/generatedWallets';
import { testSnapshot } from './testing/TestVault';
import type { Wallet } from './types';

test('whatever people enter can be written and backed up', () => {
  fc.assert(
    fc.property(anyWallets, (wallets) => {
      const canonical = canonicalSnapshotForWrite(testSnapshot(wallets[0] as Wallet, wallets));
      assertSnapshotAdmissible(canonical);
    }),
  );
});
