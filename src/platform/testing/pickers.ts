import type { PickedFile, Pickers } from '../pickersContract';

/** The file that the person chooses next; none when they cancel. */
export const testPicker = { choice: undefined as PickedFile | undefined };

export const pickPhoto: Pickers['pickPhoto'] = async () => testPicker.choice;
export const pickDocument: Pickers['pickDocument'] = async () => testPicker.choice;
