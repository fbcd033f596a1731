import type { OpenedFiles } from './openedFilesContract';

/** No file is opened with a page. */
export const watchOpenedAddresses: OpenedFiles['watchOpenedAddresses'] = () => () => undefined;

export const openedFile: OpenedFiles['openedFile'] = (address) => {
  throw new Error(`A browser opens no ${address}`);
};
