import type { GoogleConnection } from '../../ledger/cloudTypes';
import type { VaultSession } from '../../vault/session';
import { cloudCancelled } from './cloudErrors';
import { canRenew, reconnectGoogle, sameGoogleAuthorization } from './googleConnection';
import { ACCOUNT_CHANGED } from './googleMessages';
import { refreshGoogleAuthorization } from './googleTokens';
import type { TokenOptions } from './storageTypes';
import { waitWithSignal } from './waitWithSignal';

type Renew = (connection: GoogleConnection, options: TokenOptions) => Promise<GoogleConnection>;

/** What the owner of a connection gives. */
export interface GoogleTokenContext {
  readonly session: VaultSession;
  /** The connection as it is stored now. */
  read(): GoogleConnection | undefined;
  /** The client that this build signs in as. */
  readonly clientId: string;
  readonly renewServer?: Renew;
  readonly renewAndroid?: Renew;
  /** Stores the renewed connection in place of the old one. */
  save(old: GoogleConnection, renewed: GoogleConnection, assertCurrent: () => void): Promise<void>;
}

/** A token must still be good for as long as a request may take. */
const FRESH_MS = 60_000;

/** Gives tokens for Drive. Whoever asks while one is being renewed shares the renewal. */
export class GoogleAuthorization {
  private readonly renewals = new Set<{
    readonly connection: GoogleConnection;
    readonly signal: AbortSignal;
    readonly token: Promise<string>;
  }>();

  async token(expected: GoogleConnection, context: GoogleTokenContext, options: TokenOptions = {}): Promise<string> {
    const session = context.session.capture();
    session.assertCurrent();
    if (options.signal?.aborted) throw cloudCancelled();
    const stored = context.read();
    if (!stored || !sameGoogleAuthorization(stored, expected)) throw new Error(ACCOUNT_CHANGED);
    const isGood = isUsable(stored) && stored.accessToken !== options.refusedToken;
    if (isGood && stored.authorization !== 'android') return stored.accessToken;
    const renew = renewalOf(stored, context);

    const underWay = [...this.renewals].find(
      ({ connection, signal }) =>
        signal === session.signal &&
        sameGoogleAuthorization(connection, stored) &&
        connection.refreshToken === stored.refreshToken,
    );
    if (underWay) return waitWithSignal(underWay.token, options.signal);

    // Under the session's signal, since others may come to wait for it.
    const token = renewed(stored, context, session.assertCurrent, () =>
      renew(stored, { ...options, signal: session.signal }),
    );
    const renewal = { connection: stored, signal: session.signal, token };
    this.renewals.add(renewal);
    const settle = () => this.renewals.delete(renewal);
    token.then(settle, settle);
    return waitWithSignal(token, options.signal);
  }
}

async function renewed(
  stored: GoogleConnection,
  { read, save }: GoogleTokenContext,
  assertCurrent: () => void,
  renew: () => Promise<GoogleConnection>,
): Promise<string> {
  const connection = await renew();
  assertCurrent();
  if (connection !== stored) await save(stored, connection, assertCurrent);
  assertCurrent();
  const current = read();
  const isStored =
    current !== undefined &&
    sameGoogleAuthorization(current, connection) &&
    current.accessToken === connection.accessToken &&
    isUsable(current);
  if (!isStored) throw new Error(ACCOUNT_CHANGED);
  return current.accessToken;
}

function renewalOf(connection: GoogleConnection, { clientId, renewServer, renewAndroid }: GoogleTokenContext): Renew {
  const { authorization, oauthClientId } = connection;
  const renew = { server: renewServer, android: renewAndroid, token: refreshGoogleAuthorization }[
    authorization ?? 'token'
  ];
  if (!oauthClientId || oauthClientId !== clientId || !canRenew(connection) || !renew) throw reconnectGoogle();
  return renew;
}

/** Phones keep the end of their tokens to themselves. */
function isUsable({ authorization, expiresAt }: GoogleConnection): boolean {
  return authorization === 'android' || expiresAt === undefined || expiresAt > Date.now() + FRESH_MS;
}
