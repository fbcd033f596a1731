/** Shapes that stored fields share. They judge values that nothing has read yet, and never throw. */
import { isCalendarDate } from './dates';

const MAX_TEXT_UNITS = 104_857_600;

/** A map of members, not a list. */
export function isRecord(value: unknown): value is Readonly<Record<string, unknown>> {
  return typeof value === 'object' && value !== null && !Array.isArray(value);
}

export function isDigest(value: unknown): value is string {
  return typeof value === 'string' && /^[0-9a-f]{64}$/.test(value);
}

export function recordIdentity(value: unknown): value is string {
  return typeof value === 'string' && value.length <= 512 && value.trim() !== '';
}

export function recordTimestamp(value: unknown): value is string {
  return (
    typeof value === 'string' &&
    value.length <= 64 &&
    value[10] === 'T' &&
    isCalendarDate(value.slice(0, 10)) &&
    !Number.isNaN(Date.parse(value))
  );
}

export function recordRevision(value: unknown): value is number {
  return Number.isSafeInteger(value) && (value as number) >= 1;
}

export function recordText(value: unknown, maxUnits = MAX_TEXT_UNITS): value is string {
  return typeof value === 'string' && value.length <= maxUnits;
}

/** Absent, or passing the test. A JSON null counts as a value. */
export function optionalRecordField(value: unknown, test: (value: unknown) => boolean): boolean {
  return value === undefined || test(value);
}
