import type { ImagePickerAsset } from 'expo-image-picker';
import { fileSize, moveFile, removeFile } from './files';
import { firstScale, nextScale, SMALL_PHOTO_QUALITY, scaledSize } from './photoSize';

type PhotoCopy = Pick<ImagePickerAsset, 'uri' | 'width' | 'height'>;

/** Other pictures, such as animations, are no receipts in any size. */
const CAN_BE_KEPT = /\.(jpe?g|png|webp)$/;

/**
 * Shrinks the copy that a phone's photo picker has left, if it has too many bytes or too many pixels to be drawn
 * everywhere. What the phone itself cannot draw stays as it is.
 */
export async function shrinkPhotoCopy(copy: PhotoCopy, mostBytes: number): Promise<void> {
  const fits = firstScale(copy) === 1 && (await fileSize(copy.uri)) <= mostBytes;
  if (fits || !CAN_BE_KEPT.test(copy.uri)) return;
  try {
    await moveFile(await redrawn(copy, mostBytes), copy.uri);
  } catch {
    // Whoever wants to keep it finds it too large.
  }
}

async function redrawn(copy: PhotoCopy, mostBytes: number): Promise<string> {
  let scale = firstScale(copy);
  for (;;) {
    const smaller = await drawnAt(scale, copy);
    const bytes = await fileSize(smaller);
    if (bytes <= mostBytes) return smaller;
    await removeFile(smaller);
    scale = nextScale(scale, bytes, mostBytes);
  }
}

/** Gives the address of a new file. */
async function drawnAt(scale: number, copy: PhotoCopy): Promise<string> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const { width, height } = scaledSize(copy, scale);
  // Read in that size, and let go at once: every million pixels take 4 MB.
  const drawing = ImageManipulator.manipulate(copy.uri, { maxWidth: width, maxHeight: height });
  const picture = await drawing.renderAsync().finally(() => drawing.release());
  // As a JPEG, what shines through would turn black, as its letters often are.
  const format = /\.jpe?g$/.test(copy.uri) ? SaveFormat.JPEG : SaveFormat.WEBP;
  const { uri } = await picture.saveAsync({ format, compress: SMALL_PHOTO_QUALITY }).finally(() => picture.release());
  return uri;
}
