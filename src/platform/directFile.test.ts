/*
 * Runs `isDirectFileIn` over a table of addresses with the expected answer beside each; only the
 * first two are accepted.
 */
import { expect, test } from 'vitest';
import { isDirectFileIn } from './directFile';

/**
 * The encoded space shows that both sides are decoded before they are compared.
 */
const CACHE = 'file:///data/app%20one/cache/';

// `deeper%2Fphoto.jpg` decodes to a path with one more slash, and `%2e%2e` to `..`, so both are
// refused like their plain spellings.
test.each([
  ['file:///data/app%20one/cache/ImagePicker/photo.jpg', true],
  ['file:///data/app%20one/cache/ImagePicker/a%20photo.jpg', true],
  ['file:///data/app%20one/cache/ImagePicker/deeper/photo.jpg', false],
  ['file:///data/app%20one/cache/ImagePicker/deeper%2Fphoto.jpg', false],
  ['file:///data/app%20one/cache/ImagePicker/../photo.jpg', false],
  ['file:///data/app%20one/cache/ImagePicker/%2e%2e', false],
  ['file:///data/app%20one/cache/ImagePicker/photo.jpg?x=1', false],
  ['file:///data/app%20one/cache/ImagePicker/', false],
  ['file:///data/app%20one/cache/photo.jpg', false],
  ['file://elsewhere/data/app%20one/cache/ImagePicker/photo.jpg', false],
  ['content://media/external/images/1', false],
  ['photo.jpg', false],
])('%s is a copy that a picker left in the cache: %s', (address, own) => {
  expect(isDirectFileIn(address, CACHE, 'ImagePicker')).toBe(own);
});
