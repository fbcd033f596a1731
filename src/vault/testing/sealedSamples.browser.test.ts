/*
 * Opens the kept samples in a browser and compares everything they hold.
 */
import { expect, test } from 'vitest';
import { openSealedSamples, SAMPLE_CONTENTS } from './sealedSamples';

test('the browser opens what has been sealed before', async () => {
  expect(await openSealedSamples()).toEqual(SAMPLE_CONTENTS);
});
