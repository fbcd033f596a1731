import { firstScale, nextScale, PHOTO_QUALITY, SMALL_PHOTO_QUALITY, scaledSize } from './photoSize';

/** Other pictures, such as those of an iPhone, are for few programs. */
const READ_EVERYWHERE = ['image/jpeg', 'image/png', 'image/webp'];

/**
 * The photo as a JPEG that has at most so many bytes, in a browser. It loses some of its size only where the lower quality
 * is not enough. What cannot be drawn stays as it is, and so does what is smaller already and can be read everywhere.
 */
export async function smallerPhoto(photo: File, mostBytes: number): Promise<Blob> {
  try {
    return await redrawn(photo, mostBytes);
  } catch {
    return photo; // it is none, or the browser lets no page draw
  }
}

async function redrawn(photo: File, mostBytes: number): Promise<Blob> {
  if (!givesDrawingsBack()) return photo;
  const picture = await createImageBitmap(photo);
  let scale = firstScale(picture);
  let smaller = await jpegOf(picture, scale, PHOTO_QUALITY);
  const fits = photo.size <= Math.min(smaller.size, mostBytes);
  const stays = fits && scale === 1 && READ_EVERYWHERE.includes(photo.type);
  while (!stays && smaller.size > mostBytes) {
    smaller = await jpegOf(picture, scale, SMALL_PHOTO_QUALITY);
    scale = nextScale(scale, smaller.size, mostBytes);
  }
  picture.close();
  return stays ? photo : smaller;
}

function jpegOf(picture: ImageBitmap, scale: number, quality: number): Promise<Blob> {
  const { width, height } = scaledSize(picture, scale);
  const { canvas, context } = drawing(width, height);
  context.fillStyle = 'white'; // what shines through would turn black, as its letters often are
  context.fillRect(0, 0, width, height);
  context.drawImage(picture, 0, 0, width, height);
  return canvas.convertToBlob({ type: 'image/jpeg', quality });
}

/** Against being recognised, some people let their browser give noise in place of what was drawn. */
function givesDrawingsBack(): boolean {
  const { context } = drawing(1, 1);
  context.fillRect(0, 0, 1, 1);
  return context.getImageData(0, 0, 1, 1).data.join() === '0,0,0,255';
}

function drawing(width: number, height: number) {
  const canvas = new OffscreenCanvas(width, height);
  return { canvas, context: canvas.getContext('2d') as OffscreenCanvasRenderingContext2D };
}
