import { text } from '../localization/translate';
import { errorMessage } from '../platform/errorMessage';
import type { SaveResult } from '../platform/saveFileContract';
import { createStore } from '../platform/store';
import type { VaultSession } from '../vault/session';

/** Every page that offers to save a backup file shows this one state. Texts are English source texts. */
export interface FileBackupState {
  readonly phase: 'idle' | 'exporting';
  readonly error: string;
  readonly message: string;
}

const IDLE: FileBackupState = { phase: 'idle', error: '', message: '' };
const MESSAGES: Readonly<Record<SaveResult, string>> = {
  saved: text('Encrypted backup saved.'),
  'download-started': text('Download started. Find the encrypted backup in your browser’s downloads.'),
};

/** The one save of a backup file that can run at a time, and what became of the last one. */
export class FileBackupFlow {
  readonly state = createStore(IDLE);
  private work: Promise<void> | undefined;

  constructor(private readonly session: VaultSession) {}

  /** Settles when the save is over, and never fails. A second start joins the first. */
  start(task: () => Promise<SaveResult>): Promise<void> {
    if (this.work) return this.work;
    const { signal, assertCurrent } = this.session.capture();
    signal.addEventListener('abort', this.reset); // also once it is over, or another vault's pages would tell of it
    this.state.set({ ...IDLE, phase: 'exporting' });
    const work = outcomeOf(async () => {
      assertCurrent();
      return task();
    }).then((outcome) => {
      if (this.work !== work) return; // nobody waits for this one any more
      this.work = undefined;
      this.state.set({ ...IDLE, ...outcome });
    });
    this.work = work;
    return work;
  }

  /** For whoever has read what became of the last one. A save that runs is still told of. */
  readonly forgetOutcome = (): void => this.state.set({ message: '', error: '' });

  /** Forgets a save that runs, without stopping it, and what became of the last one. */
  readonly reset = (): void => {
    this.work = undefined;
    this.state.set(IDLE);
  };
}

async function outcomeOf(task: () => Promise<SaveResult>): Promise<Partial<FileBackupState>> {
  try {
    return { message: MESSAGES[await task()] };
  } catch (error) {
    if (isFilePickerCancellation(error)) return {};
    return { error: errorMessage(error, text('Could not save the backup. Try again.')) };
  }
}

/** The person has closed a system window without choosing anything, which is nothing to report. */
export function isFilePickerCancellation(error: unknown): boolean {
  return error instanceof Object && 'code' in error && error.code === 'ERR_PICKER_CANCELLED';
}
