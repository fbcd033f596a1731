import { expect, test } from 'vitest';
import { smallerPhoto } from './smallerPhoto';

/** A picture in which no point resembles the next one, the hardest to make small. */
async function noise(width: number, height: number, quality?: number): Promise<File> {
  const canvas = new OffscreenCanvas(width, height);
  const context = canvas.getContext('2d') as OffscreenCanvasRenderingContext2D;
  const points = new ImageData(width, height);
  for (let at = 0; at < points.data.length; at += 1) points.data[at] = at % 4 === 3 ? 255 : Math.random() * 256;
  context.putImageData(points, 0, 0);
  const type = 'image/jpeg';
  return new File([await canvas.convertToBlob({ type, quality })], 'noise.jpg', { type });
}

test('a large photo gets as small as it must be, and keeps its shape', async () => {
  const photo = await noise(1500, 1000, 1);
  const smaller = await smallerPhoto(photo, 200_000);
  expect(smaller.size).toBeLessThanOrEqual(200_000);
  const { width, height } = await createImageBitmap(smaller);
  expect(width / height).toBeCloseTo(1.5, 1);
  expect(width).toBeGreaterThan(300);
});

test('a photo that fits stays as it is, and what is none does not become one', async () => {
  for (const file of [await noise(300, 200, 0.3), new File(['%PDF-1.7'], 'bill.pdf')]) {
    expect(await smallerPhoto(file, Math.ceil(file.size * 1.1))).toBe(file);
  }
});

test('a photo that few programs read becomes a JPEG, however small it is', async () => {
  const point = await fetch('data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAACAkQBADs=');
  const photo = new File([await point.blob()], 'point.gif', { type: 'image/gif' });
  expect((await smallerPhoto(photo, 1_000_000)).type).toBe('image/jpeg');
});
