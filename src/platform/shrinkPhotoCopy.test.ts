import { expect, test, vi } from 'vitest';
import { cacheFolder, filesIn, readText, writeText } from './files';
import { shrinkPhotoCopy } from './shrinkPhotoCopy';

const MEGABYTE = 1_000_000;
const phone = vi.hoisted(() => ({ drawn: 0, inMemory: 0 }));

/** Draws pictures with two bytes for each point, which begin with their format and size. */
vi.mock('expo-image-manipulator', () => {
  const held = <Native extends object>(native: Native) => {
    phone.inMemory += 1;
    const release = () => {
      phone.inMemory -= 1;
    };
    return { ...native, release };
  };
  const manipulate = (photo: string, { maxWidth, maxHeight }: Readonly<Record<'maxWidth' | 'maxHeight', number>>) => {
    const saveAsync = async ({ format }: { readonly format: string }) => {
      phone.drawn += 1;
      const uri = `${cacheFolder()}/ImageManipulator/${phone.drawn}`;
      await writeText(uri, `${format} ${maxWidth} x ${maxHeight}.`.padEnd(maxWidth * maxHeight * 2));
      return { uri };
    };
    const renderAsync = async () => {
      if (photo.includes('broken')) throw new Error('Could not load the image');
      return held({ saveAsync });
    };
    return held({ renderAsync });
  };
  return { ImageManipulator: { manipulate }, SaveFormat: { JPEG: 'jpeg', WEBP: 'webp' } };
});

async function shrunk(name: string, [width, height]: readonly [number, number], megabytes: number): Promise<string> {
  const uri = `${cacheFolder()}/ImagePicker/${name}`;
  await writeText(uri, 'As it was.'.padEnd(megabytes * MEGABYTE));
  await shrinkPhotoCopy({ uri, width, height }, 2 * MEGABYTE);
  expect(phone.inMemory).toBe(0);
  expect(await filesIn(`${cacheFolder()}/ImageManipulator`)).toEqual([]);
  const [beginning = ''] = (await readText(uri)).split('.');
  return beginning;
}

test.each([
  ['fits', 'photo.jpg', [1500, 1000], 1.9, 'As it was'],
  ['has too many bytes', 'photo.jpeg', [1500, 1000], 2.1, 'jpeg 1224 x 816'],
  ['has too many points', 'photo.jpg', [6000, 4000], 1.9, 'jpeg 1224 x 816'],
  ['is too long', 'page.png', [50, 15_000], 0.1, 'webp 40 x 12000'],
  ['cannot be drawn', 'broken.jpg', [6000, 4000], 1.9, 'As it was'],
  ['is no receipt anyway', 'dance.gif', [1500, 1000], 2.1, 'As it was'],
] as const)('what %s stays or gets smaller: %s', async (_, name, size, megabytes, result) => {
  expect(await shrunk(name, size, megabytes)).toBe(result);
});
