import { utf8ByteLength } from '../ledger/limits';
import { type Difference, difference, ListMemory } from '../ledger/listMemory';

/** The room that a text has on each side when it is laid out: enough for hundreds of new records. */
const ROOM = 262_144;
const COMMA = 44;

const encoder = new TextEncoder();

/** The JSON text of one record. Whatever else it depends on is its basis. */
type TextOf<T> = (record: T, basis: string) => string;

/**
 * Gives the JSON texts of a list's records with commas between them, in one piece with what stands before and after.
 * They are kept from one version of the list to the next.
 */
export function listTexts<T extends object>(textOf: TextOf<T>) {
  const texts = new ListMemory<T, ListText<T>>();
  return (before: string, list: readonly T[], after: string, basis = ''): Uint8Array => {
    const known = texts.recall(list)?.known;
    const text = known?.basis === basis ? known : new ListText(textOf, basis);
    text.moveTo(list);
    texts.keep(list, text);
    return text.between(encoder.encode(before), encoder.encode(after));
  };
}

/**
 * The text of a long list, as UTF-8 bytes that follow the list in place from one version to the next. To write out ten
 * thousand records for every save would take longer than all the rest of it.
 */
class ListText<T extends object> {
  private list: readonly T[] = [];
  /** The length of each record's text, with the comma behind it. */
  private lengths: readonly number[] = [];
  private bytes = new Uint8Array(2 * ROOM);
  private start = ROOM;
  private end = ROOM;

  constructor(
    private readonly textOf: TextOf<T>,
    readonly basis: string,
  ) {}

  moveTo(list: readonly T[]): void {
    const { added, removed, part } = difference(this.list, list);
    if (!this.readTheSame(removed, added)) this.write(part);
    this.list = list;
  }

  private write({ start, records, replaced }: Difference<T>['part']): void {
    const parts = records.map((record) => `${this.textOf(record, this.basis)},`);
    const before = this.lengths.slice(0, start);
    const between = parts.map(utf8ByteLength);
    const gone = this.lengths.slice(start, start + replaced);
    const position = this.replace(sum(before), sum(gone), sum(between));
    encoder.encodeInto(parts.join(''), this.bytes.subarray(position));
    this.lengths = [...before, ...between, ...this.lengths.slice(start + replaced)];
  }

  /** Whether records only took the place of others with the same text. */
  private readTheSame(removed: readonly T[], added: readonly T[]): boolean {
    const textAt = (records: readonly T[], index: number) => this.textOf(records[index] as T, this.basis);
    return (
      removed.length === added.length && added.every((_, index) => textAt(added, index) === textAt(removed, index))
    );
  }

  /** Good until the list moves on. */
  between(before: Uint8Array, after: Uint8Array): Uint8Array {
    this.makeRoom(before.length, after.length);
    const last = this.list.length > 0 ? this.end - 1 : this.end;
    this.bytes.set(before, this.start - before.length);
    this.bytes.set(after, last);
    return this.bytes.subarray(this.start - before.length, last + after.length);
  }

  /** Makes place for new bytes at an offset by moving the shorter side. Gives the position to write them to. */
  private replace(offset: number, gone: number, needed: number): number {
    this.makeRoom(needed, needed);
    // The text that was last put around the list took the place of its last comma.
    if (this.list.length > 0) this.bytes[this.end - 1] = COMMA;
    const growth = needed - gone;
    const at = this.start + offset;
    if (offset < this.end - at) {
      this.bytes.copyWithin(this.start - growth, this.start, at);
      this.start -= growth;
      return this.start + offset;
    }
    this.bytes.copyWithin(at + needed, at + gone, this.end);
    this.end += growth;
    return at;
  }

  private makeRoom(before: number, after: number): void {
    if (before <= this.start && this.end + after <= this.bytes.length) return;
    const content = this.bytes.subarray(this.start, this.end);
    const room = ROOM + Math.max(before, after);
    this.bytes = new Uint8Array(content.length + 2 * room);
    this.bytes.set(content, room);
    this.start = room;
    this.end = room + content.length;
  }
}

const sum = (lengths: readonly number[]) => lengths.reduce((total, length) => total + length, 0);
