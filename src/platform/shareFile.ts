import { shareAsync } from 'expo-sharing';
import { CombinedError } from './combinedError';
import { cacheFolder, filesIn, removeFile, writeBytes } from './files';
import { withLockHeld } from './lockHold';
import type { FileSharing } from './shareFileContract';

export const shareFile: FileSharing['shareFile'] = async ({ name, type, bytes, title }, assertWanted) => {
  const address = `${cacheFolder().replace(/\/$/, '')}/${name}`;
  assertWanted();
  try {
    await writeBytes(address, bytes);
    assertWanted();
    await withLockHeld(() => shareAsync(address, { mimeType: type, dialogTitle: title }));
  } catch (error) {
    await removeFile(address).catch(() => undefined); // it may never have come into being
    throw error;
  }
};

const DATE_AND_ID = String.raw`-\d{4}-\d\d-\d\d(-[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12})?`;
/** What the app has ever shared or exported by way of the cache. */
const EXPORT = new RegExp(`/quonda-(backup${DATE_AND_ID}\\.quonda|transactions${DATE_AND_ID}\\.csv)$`);

export const removeTemporaryExports: FileSharing['removeTemporaryExports'] = async () => {
  const exported = (await filesIn(cacheFolder())).filter((address) => EXPORT.test(address));
  const removals = await Promise.allSettled(exported.map(removeFile));
  const failures = removals.flatMap((removal) => (removal.status === 'rejected' ? [removal.reason] : []));
  if (failures.length > 0) {
    throw new CombinedError('Could not remove temporary wallet exports. Retry local recovery.', failures);
  }
};
