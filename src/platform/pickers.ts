import { getDocumentAsync } from 'expo-document-picker';
import { File } from 'expo-file-system';
import { launchImageLibraryAsync, UIImagePickerPreferredAssetRepresentationMode } from 'expo-image-picker';
import { withLockHeld } from './lockHold';
import { operatingSystem } from './operatingSystem';
import { PHOTO_QUALITY } from './photoSize';
import { type PickerFolder, removePickerCopy } from './pickerCopies';
import type { PickedFile, Pickers } from './pickersContract';
import { shrinkPhotoCopy } from './shrinkPhotoCopy';

export const pickPhoto: Pickers['pickPhoto'] = async (mostBytes) => {
  const { assets } = await withLockHeld(() =>
    launchImageLibraryAsync({
      mediaTypes: ['images'],
      quality: PHOTO_QUALITY,
      // An iPhone would otherwise hand over a format that few programs read.
      preferredAssetRepresentationMode: UIImagePickerPreferredAssetRepresentationMode.Compatible,
    }),
  );
  const photo = assets?.[0];
  if (!photo) return undefined;
  await shrinkPhotoCopy(photo, mostBytes);
  return pickedFile(photo.uri, photo.fileName, 'ImagePicker');
};

export const pickDocument: Pickers['pickDocument'] = async (types, options) => {
  const copyToCacheDirectory = !options?.large || operatingSystem !== 'android';
  const { assets } = await withLockHeld(() =>
    getDocumentAsync({ type: [...types], copyToCacheDirectory, base64: false }),
  );
  const document = assets?.[0];
  return document && pickedFile(document.uri, document.name, 'DocumentPicker', document.size);
};

function pickedFile(address: string, name: string | null | undefined, folder: PickerFolder, size?: number): PickedFile {
  const file = new File(address);
  return {
    name: name ?? undefined,
    size: size ?? file.size,
    bytes: () => file.bytes(),
    release: () => removePickerCopy(address, folder),
  };
}
