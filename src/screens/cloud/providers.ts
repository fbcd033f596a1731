import type { CloudProvider } from '../../ledger/cloudTypes';
import { text } from '../../localization/translate';
import type { IconName } from '../../ui/icons/iconSymbols';

interface ProviderWords {
  readonly name: string;
  readonly description: string;
  readonly backedUp: string;
  readonly disconnect: string;
  readonly enableSync: string;
  readonly icon: IconName;
}

/** English source texts. */
export const PROVIDERS: Readonly<Record<CloudProvider, ProviderWords>> = {
  google: {
    name: text('Google Drive'),
    description: text('Private app backup in Google Drive'),
    backedUp: text('Encrypted Google Drive backup completed.'),
    disconnect: text('Disconnect Google'),
    enableSync: text('Enable Google Drive sync'),
    icon: 'logo-google',
  },
  icloud: {
    name: text('iCloud Drive'),
    description: text('Uses this device’s iCloud account.'),
    backedUp: text('Encrypted iCloud backup completed.'),
    disconnect: text('Disconnect iCloud'),
    enableSync: text('Enable iCloud sync'),
    icon: 'logo-apple',
  },
};

export const ALL_PROVIDERS = Object.keys(PROVIDERS) as readonly CloudProvider[];
