import { downloadFile } from './downloadFile';
import type { FileSharing } from './shareFileContract';

/** Browsers share only kinds of files that they know. */
export const shareFile: FileSharing['shareFile'] = async ({ name, type, bytes }, assertWanted) => {
  assertWanted();
  downloadFile(name, type, bytes);
};

export const removeTemporaryExports: FileSharing['removeTemporaryExports'] = async () => undefined;
