/*
 * Checks how small device items are read back: the vault header, preferences, and the markers of a
 * deletion or replacement under way. Several tests write through secureItems directly, past the
 * save functions, to see how unexpected stored text is handled. The last one also covers the order
 * of steps inside markReplacement.
 */
import { expect, test, vi } from 'vitest';
import { secureItems } from '../platform/secureItems';
import {
  loadAppearancePreference,
  loadLanguagePreference,
  loadPendingVaultDeletion,
  loadPendingVaultReplacement,
  loadVaultHeader,
  replaceVaultHeader,
  savePendingVaultDeletion,
  saveVaultHeader,
} from './deviceItems';
import type { VaultHeader } from './keys';
import { markReplacement } from './replacementMarker';
import { vaultRepository } from './repository';
import { testKeys } from './testing/repositoryTests';

const { header: oldHeader } = testKeys(1);
const { header: newHeader } = testKeys(2);

test('the header is stored, replaced and removed', async () => {
  expect(await loadVaultHeader()).toBeUndefined();
  await saveVaultHeader(oldHeader);
  await replaceVaultHeader(newHeader);
  expect(await loadVaultHeader()).toEqual<VaultHeader>(newHeader);
  // With undefined there is no text to store, which makes the store step remove the item.
  await replaceVaultHeader(undefined);
  expect(await loadVaultHeader()).toBeUndefined();
});

// An unknown appearance falls back to 'system', while an unsupported language gives undefined, so
// the caller can tell that no usable choice is stored.
test.each([
  [loadAppearancePreference, 'quonda.appearance.v1', 'sepia', 'system'],
  [loadAppearancePreference, 'quonda.appearance.v1', 'dark', 'dark'],
  [loadLanguagePreference, 'quonda.language.v1', 'hi', undefined],
  [loadLanguagePreference, 'quonda.language.v1', 'fr', 'fr'],
  [loadPendingVaultReplacement, 'quonda.vault.pending-replacement.v1', '', undefined],
])('%o reads %s "%s" as %j', async (load, key, stored, expected) => {
  await secureItems.set(key, stored);
  expect(await load()).toBe(expected);
});

test('a deletion is pending, or not, or the marker is refused', async () => {
  expect(await loadPendingVaultDeletion()).toBe(false);
  await savePendingVaultDeletion(true);
  expect(await loadPendingVaultDeletion()).toBe(true);
  await savePendingVaultDeletion(false);
  expect(await loadPendingVaultDeletion()).toBe(false);
  // Only 'delete' or a missing item is accepted. Reading other text as "not pending" could leave a
  // deletion that has begun unfinished, so loading throws.
  await secureItems.set('quonda.vault.pending-deletion.v1', 'true');
  await expect(loadPendingVaultDeletion()).rejects.toThrow('The local deletion marker is invalid.');
});

test('no replacement begins while the copy of an earlier one cannot be removed', async () => {
  // Fails once only; the second markReplacement below reaches the real method.
  vi.spyOn(vaultRepository, 'finalizeReplacement').mockRejectedValueOnce(new Error('busy'));
  await expect(markReplacement(oldHeader, newHeader)).rejects.toThrow('busy');
  // The earlier copy has to be finalized before the new marker is stored. In the other order a
  // marker would stand here after the failure, and the next start would act on a replacement that
  // never began.
  expect(await loadPendingVaultReplacement()).toBeUndefined();
  await markReplacement(oldHeader, newHeader, 'now');
  expect(await loadPendingVaultReplacement()).toEqual({ oldHeader, newHeader, startedAt: 'now' });
});
