import type { Transaction } from '../../../ledger/types';
import type { DraftPresets } from '../../../screens/entry/draft/openDraft';

/** The entry editor as the shell holds it. */
export interface EntryEditor {
  readonly open: boolean;
  /** Grows with every opening, so that each starts with a fresh form. */
  readonly opening: number;
  /** The entry that is changed; absent for a new one. */
  readonly edited: Transaction | undefined;
  /** The change goes for the later planned entries of its schedule, too. */
  readonly includeFollowing: boolean;
  readonly presets: DraftPresets;
  /** Reported by the form. It can neither be closed nor opened anew meanwhile. */
  readonly saving: boolean;
}

export const CLOSED_EDITOR: EntryEditor = {
  open: false,
  opening: 0,
  edited: undefined,
  includeFollowing: false,
  presets: {},
  saving: false,
};

/** What a person is asked about before it happens. */
export type EntryReview = 'edit' | 'delete';

/** The details of one entry, with the review that may stand in their place. */
export interface EntryDetails {
  readonly open: boolean;
  /** Grows with every opening, so that each starts afresh. */
  readonly opening: number;
  /** As it was when it was opened; kept after closing, while the page leaves. */
  readonly entry: Transaction | undefined;
  /** They were opened from a sheet and lie above it. */
  readonly modal: boolean;
  readonly review: EntryReview | undefined;
  /** A change of this entry is under way: nothing else can begin, and the page stays. */
  readonly busy: boolean;
  readonly error: string;
}

export const CLOSED_DETAILS: EntryDetails = {
  open: false,
  opening: 0,
  entry: undefined,
  modal: false,
  review: undefined,
  busy: false,
  error: '',
};

/** The latest deletion, for as long as it is offered to be undone. */
export interface DeletionUndo {
  readonly deleted: Transaction | undefined;
  readonly restoring: boolean;
  readonly error: string;
  /** The person is at the button. */
  readonly held: boolean;
}

export const NOTHING_DELETED: DeletionUndo = { deleted: undefined, restoring: false, error: '', held: false };
