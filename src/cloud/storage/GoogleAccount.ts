import type { GoogleConnection } from '../../ledger/cloudTypes';
import { operatingSystem } from '../../platform/operatingSystem';
import { VaultSession } from '../../vault/session';
import { authorizeAndroidGoogle } from './androidGoogle';
import { googleStorage } from './cloudStorage';
import { forgetSignIn } from './forgetSignIn';
import { GoogleAuthorization } from './GoogleAuthorization';
import { googleClientId } from './googleClientId';
import { renewGoogleWebAuthorization } from './googleWebAuthorization';
import type { CloudStorage } from './storageTypes';

/** A connection that no vault keeps yet. It is gone with its page, unless a restored vault takes it. */
export class GoogleAccount {
  readonly storage: CloudStorage;
  private readonly session = new VaultSession();
  private readonly authorization = new GoogleAuthorization();
  private isHandedOver = false;

  constructor(private current: GoogleConnection) {
    this.storage = googleStorage(current, (expected, options) =>
      this.authorization.token(
        expected,
        {
          session: this.session,
          read: () => this.current,
          clientId: googleClientId(operatingSystem),
          renewServer: renewGoogleWebAuthorization,
          renewAndroid: (connection, renewal) => authorizeAndroidGoogle(false, connection, renewal),
          save: async (_, renewed, assertCurrent) => {
            assertCurrent();
            this.current = renewed;
          },
        },
        options,
      ),
    );
  }

  /** For the restored vault, as the connection is by then: it may have been renewed while the backup came. */
  handOver(): GoogleConnection {
    this.isHandedOver = true;
    return this.current;
  }

  readonly close = (): void => {
    this.session.invalidate();
    if (!this.isHandedOver) forgetSignIn(this.current);
  };
}
