import type { GoogleConnection } from '../../ledger/cloudTypes';
import { disconnectGoogleWebAuthorization } from './googleWebAuthorization';

/** Nobody waits for it: the site's service forgets sign-ins that are not used, too. */
export function forgetSignIn({ authorization, authorizationId }: GoogleConnection): void {
  if (authorization !== 'server' || !authorizationId) return;
  void disconnectGoogleWebAuthorization(authorizationId).catch(() => undefined);
}
