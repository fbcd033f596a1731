// @ts-expect-error React describes no types for what only the compiler calls
import { c as reactCache } from 'react/compiler-runtime';
import { getFormattingRevision } from '../../localization/presentation';

const EMPTY = Symbol.for('react.memo_cache_sentinel');

/**
 * The memory that the React Compiler gives every component. Texts, dates and amounts depend on the language and
 * formats, which the compiler cannot see, so a change of these empties the memory.
 */
export function c(size: number): unknown[] {
  const cache = reactCache(size + 1);
  const revision = getFormattingRevision();
  if (cache[size] !== revision) {
    cache.fill(EMPTY, 0, size);
    cache[size] = revision;
  }
  return cache;
}
