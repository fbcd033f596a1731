import type { DateKey, EntryType, Minor, Transaction } from '../types';
import type { ActivityOrder, ActivityScope, CategoryActivityFilter, NoteFilter } from './activity';

export type ActivityStatus = 'all' | 'posted' | 'pending' | 'due';

export interface ActivityQuery {
  /** Part of a name, a category or a note. */
  readonly query: string;
  readonly type: 'all' | EntryType;
  readonly scope: ActivityScope;
  readonly status: ActivityStatus;
  readonly notes: NoteFilter;
  readonly order: ActivityOrder;
  readonly categories?: Pick<CategoryActivityFilter, 'selections'> | undefined;
  /** Groups by day and keeps planned entries apart. Without it, entries are grouped by month. */
  readonly days?: boolean;
  readonly today?: DateKey;
}

export type ActivityRow =
  | {
      readonly kind: 'entry';
      readonly key: string;
      readonly entry: Transaction;
      readonly first: boolean;
      readonly last: boolean;
    }
  /** Stands before the planned days, which fold away behind it. */
  | { readonly kind: 'upcoming'; readonly key: 'upcoming'; readonly count: number; readonly net: Minor }
  | {
      readonly kind: 'heading';
      readonly key: string;
      readonly day?: DateKey;
      readonly month?: string;
      readonly upcoming?: true;
      readonly net: Minor;
    };

/** Rows that are made when a list asks for them. */
export interface ActivityRows {
  readonly rowCount: number;
  readonly getRow: (index: number) => ActivityRow;
}

export interface ActivityResult extends ActivityRows {
  readonly count: number;
  readonly income: Minor;
  /** Less than zero where more came back than was spent. */
  readonly expense: Minor;
  /** The fold row and how many rows it hides. */
  readonly fold?: { readonly row: number; readonly rows: number };
}
