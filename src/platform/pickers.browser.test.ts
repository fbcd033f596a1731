import { afterEach, expect, test, vi } from 'vitest';
import { pickDocument } from './pickers';

const BACKUP = ['.quonda', 'application/x-test'];
const RECEIPT = ['image/png', 'application/pdf'];

afterEach(() => {
  vi.restoreAllMocks();
});

test.each([
  ['a mouse', 0, BACKUP, '.quonda,application/x-test'],
  ['a finger', 5, BACKUP, ''],
  ['a finger', 5, RECEIPT, 'image/png,application/pdf'],
])('with %s (%i) a file of %o is asked for as "%s"', async (_, touchPoints, types, accept) => {
  vi.spyOn(navigator, 'maxTouchPoints', 'get').mockReturnValue(touchPoints);
  const asked = vi.spyOn(HTMLInputElement.prototype, 'click').mockReturnValue();
  const choice = pickDocument(types);
  const input = asked.mock.contexts[0] as HTMLInputElement;
  expect(input.accept).toBe(accept);
  expect(input.isConnected).toBe(true);
  input.dispatchEvent(new Event('cancel'));
  expect(await choice).toBeUndefined();
  expect(input.isConnected).toBe(false);
});
