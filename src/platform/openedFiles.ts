import { File, Paths } from 'expo-file-system';
import { Linking } from 'react-native';
import { isDirectFileIn } from './directFile';
import type { OpenedFiles } from './openedFilesContract';

export const watchOpenedAddresses: OpenedFiles['watchOpenedAddresses'] = (listener) => {
  let watching = true;
  const tell = (address: string | null | undefined) => {
    if (watching && address) listener(address);
  };
  Linking.getInitialURL().then(tell, () => undefined);
  const subscription = Linking.addEventListener('url', ({ url }) => tell(url));
  return () => {
    watching = false;
    subscription.remove();
  };
};

export const openedFile: OpenedFiles['openedFile'] = (address) => {
  const file = new File(address);
  return {
    name: file.name,
    size: file.size ?? 0,
    bytes: () => file.bytes(),
    async release() {
      if (isInboxCopy(address) && file.exists) file.delete();
    },
  };
};

/** An iPhone leaves a copy of what it opens in the app's own folder. The original is the person's. */
function isInboxCopy(address: string): boolean {
  return isDirectFileIn(withoutLink(address), withoutLink(Paths.document.uri), 'Inbox');
}

/** An iPhone names its folders with and without the link that leads to them. */
function withoutLink(address: string): string {
  return address.replace(/^file:\/\/\/private\/var\//, 'file:///var/');
}
