import type { FileSharing, SharedFile } from '../shareFileContract';

/** What other apps have been handed. */
export const testSharing = { files: [] as SharedFile[] };

export const shareFile: FileSharing['shareFile'] = async (file, assertWanted) => {
  assertWanted();
  testSharing.files.push(file);
};

export const removeTemporaryExports: FileSharing['removeTemporaryExports'] = async () => undefined;
