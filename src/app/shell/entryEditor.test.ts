import { expect, test } from 'vitest';
import { closeEntryEditor, createEntryEditor, openEntryEditor, saveNewEntry } from './entryEditor';

test('an editor that saves can neither be closed nor opened anew, and closes when the entry is saved', async () => {
  const editor = createEntryEditor();
  openEntryEditor(editor, { date: '2026-03-31' });
  const saving = saveNewEntry(editor, async () => {
    editor.set({ saving: true });
    closeEntryEditor(editor);
    openEntryEditor(editor);
    expect(editor.get()).toMatchObject({ open: true, opening: 1, presets: { date: '2026-03-31' } });
  });
  await saving;
  expect(editor.get().open).toBe(false);
});

test('a failed save leaves the editor open', async () => {
  const editor = createEntryEditor();
  openEntryEditor(editor);
  const save = () => Promise.reject(new Error('Storage is full.'));
  await expect(saveNewEntry(editor, save)).rejects.toThrow('Storage is full.');
  expect(editor.get().open).toBe(true);
});

test('what a closed editor still wants to save is not saved', async () => {
  const editor = createEntryEditor();
  openEntryEditor(editor);
  closeEntryEditor(editor);
  await saveNewEntry(editor, async () => expect.unreachable());
});
