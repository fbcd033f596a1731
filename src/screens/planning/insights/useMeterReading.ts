import { useState } from 'react';
import { type MeterEntry, type MeterSlice, meterSlices } from '../../../ledger/spending/meters';
import { selectionTick } from '../../../platform/haptics';
import { within } from '../../../ui/charts/tick';
import type { ArrowStep } from '../../../ui/interaction/arrowKeys';

interface MeterReading {
  /** Absent at rest. */
  readonly entry: MeterEntry | undefined;
  /** The ticks that the entry fills; a refund has none. */
  readonly slice: MeterSlice | undefined;
  /** To the entry that so much of the meter lies before, from 0 to 1. */
  readonly readAt: (share: number) => void;
  readonly step: (step: ArrowStep) => void;
  readonly rest: () => void;
}

const NO_TICKS: MeterSlice = { start: 0, end: 0 };

interface Reading {
  readonly entries: readonly MeterEntry[];
  readonly slices: readonly (MeterSlice | undefined)[];
  readonly at: number;
}

/** Steps through the entries that a meter is made of. They are looked up when somebody begins to read. */
export function useMeterReading(entriesOf: () => readonly MeterEntry[], filled: number): MeterReading {
  const [reading, setReading] = useState<Reading>();
  const read = (placeIn: (count: number) => number) => {
    const entries = reading?.entries ?? entriesOf();
    const at = within(placeIn(entries.length), 0, entries.length - 1);
    if (entries.length === 0 || at === reading?.at) return;
    selectionTick();
    setReading({ entries, slices: reading?.slices ?? meterSlices(entries, filled), at });
  };
  return {
    entry: reading?.entries[reading.at],
    slice: reading && (reading.slices[reading.at] ?? NO_TICKS),
    readAt: (share) => read((count) => Math.floor(share * count)),
    step: (by) => read((count) => steppedPlace(by, reading?.at, count)),
    rest: () => setReading(undefined),
  };
}

/** From rest, a step on leads to the first entry and a step back to the last. */
function steppedPlace(by: ArrowStep, at: number | undefined, count: number): number {
  if (by === 'first') return 0;
  if (by === 'last') return count - 1;
  return at === undefined ? (by > 0 ? 0 : count - 1) : at + by;
}
