/*
 * Checks that closing a `GoogleAccount` forgets its sign-in unless the connection was handed over
 * first.
 */
import { expect, test, vi } from 'vitest';
import { forgetSignIn } from './forgetSignIn';
import { GoogleAccount } from './GoogleAccount';

vi.mock('./forgetSignIn');

test('the site keeps a sign-in for the vault that was restored with it, and no other', () => {
  const connection = {
    provider: 'google',
    subject: 'drive:one',
    accessToken: 'token',
    oauthClientId: 'site',
    connectedAt: '2027-01-01T12:00:00.000Z',
  } as const;
  const restored = new GoogleAccount(connection);
  restored.handOver();
  restored.close();
  // Has to come before the second account closes, since the mock counts the calls of both.
  expect(forgetSignIn).not.toHaveBeenCalled();
  new GoogleAccount(connection).close();
  expect(forgetSignIn).toHaveBeenCalledWith(connection);
});
