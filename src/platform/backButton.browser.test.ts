import { expect, test, vi } from 'vitest';
import { closeOnBack } from './backButton';

test('a page that is being left writes nothing into the history, and makes up for it when it is seen again', () => {
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(true);
  closeOnBack(() => undefined);
  expect(history.state).toBeNull();
  hidden.mockReturnValue(false);
  document.dispatchEvent(new Event('visibilitychange'));
  expect(history.state).toEqual({ quonda: true });
});
