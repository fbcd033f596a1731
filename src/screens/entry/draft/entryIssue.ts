/** The fields of the editor that a person can be sent to. */
export type EntryField =
  | 'name'
  | 'amount'
  | 'currency'
  | 'conversion'
  | 'destination'
  | 'destinationAmount'
  | 'transferFee'
  | 'date'
  | 'category'
  | 'repeat';

/** Why a draft cannot be saved, and where that is mended. */
export class EntryIssue extends Error {
  readonly field: EntryField;

  constructor(message: string, field: EntryField) {
    super(message);
    this.field = field;
  }
}
