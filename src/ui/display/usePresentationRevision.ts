import { useSyncExternalStore } from 'react';
import { getFormattingRevision, subscribeFormatting } from '../../localization/presentation';

/** Grows with every change of language or formats. Lists take it as an input, so that their rows draw again. */
export function usePresentationRevision(): number {
  return useSyncExternalStore(subscribeFormatting, getFormattingRevision, getFormattingRevision);
}
