import type { OpenedBackup } from '../../backup/openBackupFile';

export type GateMode = 'missing' | 'locked';
export type SetupStep = 0 | 1 | 2;

/** The pages on which a backup comes back. */
export type RestorePlace =
  | { readonly page: 'restore' }
  | { readonly page: 'google-restore' }
  | { readonly page: 'icloud-restore' }
  /** What opens the file that was chosen, or that the app was opened with. */
  | { readonly page: 'import'; readonly file: OpenedBackup };

/** Where in the gate a person is. */
export type GatePlace =
  | { readonly page: 'welcome' }
  | { readonly page: 'unlock' }
  | { readonly page: 'setup'; readonly step: SetupStep }
  | RestorePlace;

/** The page of a new device, or the way into the vault that it has. */
export function firstPlace(mode: GateMode): GatePlace {
  return { page: mode === 'missing' ? 'welcome' : 'unlock' };
}

/** Where "back" leads. From the first pages it leaves the app. */
export function placeBehind(place: GatePlace, mode: GateMode): GatePlace | undefined {
  switch (place.page) {
    case 'welcome':
    case 'unlock':
      return undefined;
    case 'setup':
      return place.step === 0 ? firstPlace(mode) : { page: 'setup', step: place.step === 2 ? 1 : 0 };
    case 'restore':
      return firstPlace(mode);
    case 'import':
    case 'google-restore':
    case 'icloud-restore':
      return { page: 'restore' };
  }
}
