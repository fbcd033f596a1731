import { contextClick, success } from '../../platform/haptics';
import { createStore, type Store } from '../../platform/store';
import type { DraftPresets } from '../../screens/entry/draft/openDraft';

/** The entry editor as the shell holds it. Outside React, so that a second press in the same moment sees the first. */
export interface EntryEditor {
  readonly open: boolean;
  /** Grows with every opening, so that each starts with a fresh form. */
  readonly opening: number;
  readonly presets: DraftPresets;
  /** Reported by the form. It can neither be closed nor opened anew meanwhile. */
  readonly saving: boolean;
}

export function createEntryEditor(): Store<EntryEditor> {
  return createStore<EntryEditor>({ open: false, opening: 0, presets: {}, saving: false });
}

export function openEntryEditor(editor: Store<EntryEditor>, presets: DraftPresets = {}): void {
  const { saving, opening } = editor.get();
  if (saving) return;
  contextClick();
  editor.set({ open: true, opening: opening + 1, presets });
}

/** Answers whether the editor is closed now. */
export function closeEntryEditor(editor: Store<EntryEditor>): boolean {
  if (editor.get().saving) return false;
  editor.set({ open: false });
  return true;
}

/** A failure leaves the editor open, which shows it. */
export async function saveNewEntry(editor: Store<EntryEditor>, save: () => Promise<void>): Promise<void> {
  if (!editor.get().open) return;
  await save();
  success();
  editor.set({ open: false });
}
