import { useEffect, useRef, useState } from 'react';
import { listStorageBackups } from '../../../cloud/storage/backupFiles';
import type { CloudFile, CloudStorage } from '../../../cloud/storage/storageTypes';
import { text } from '../../../localization/translate';
import { errorMessage } from '../../../platform/errorMessage';
import { useLatest } from '../../../ui/layout/useLatest';

interface Listing {
  /** Absent until they are loaded. */
  readonly files?: readonly CloudFile[];
  /** The one that is to be restored. */
  readonly selected?: CloudFile | undefined;
}

export interface BackupVersions extends Listing {
  readonly busy: boolean;
  /** Why the last thing failed, as English source text. */
  readonly error: string;
  /** For a page on which the person has gone on since. */
  readonly clearError: () => void;
  readonly load: () => void;
  readonly select: (file: CloudFile | undefined) => void;
  /** Removes them one after another, until one fails. Answers whether all are gone. */
  readonly remove: (files: readonly CloudFile[]) => Promise<boolean>;
}

/**
 * The backup versions in one account, as far as they have been asked for. Each account keeps its own listing. For
 * somebody who restores, they are loaded at each sign-in and the newest is chosen.
 */
export function useBackupVersions(storage: CloudStorage | undefined, restoring = false): BackupVersions {
  const place = storage ? `${storage.provider} ${storage.account}` : '';
  const [listings, setListings] = useState<Readonly<Record<string, Listing>>>({});
  const { run, ...request } = useOneRequest(place);
  const change = (next: (listing: Listing) => Listing) =>
    setListings((all) => ({ ...all, [place]: next(all[place] ?? {}) }));

  const load = () =>
    run(async (signal) => {
      if (!storage) return;
      change(() => ({}));
      const files = await listStorageBackups(storage, undefined, { signal });
      if (!signal.aborted) change(() => ({ files, selected: restoring ? files[0] : undefined }));
    });
  const latestLoad = useLatest(load);
  const restored = restoring ? storage : undefined;
  useEffect(() => {
    if (restored) void latestLoad.current();
  }, [restored, latestLoad]);

  return {
    ...listings[place],
    ...request,
    load: () => void load(),
    select: (selected) => change((listing) => ({ ...listing, selected })),
    remove: (removed) =>
      run(async (signal) => {
        for (const file of removed) {
          await storage?.removeBackup(file, { signal });
          if (signal.aborted) return;
          change(({ files = [], selected }) => ({
            files: files.filter(({ id }) => id !== file.id),
            selected: selected?.id === file.id ? undefined : selected,
          }));
        }
      }),
  };
}

/** One request at a time. It ends with the page, and when another account takes the place. */
function useOneRequest(place: string) {
  const running = useRef<AbortController>(undefined);
  const [{ busy, error }, setState] = useState({ busy: false, error: '' });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another place is the reason to stop
  useEffect(
    () => () => {
      running.current?.abort();
      running.current = undefined;
      setState({ busy: false, error: '' });
    },
    [place],
  );
  const run = async (task: (signal: AbortSignal) => Promise<void>): Promise<boolean> => {
    if (running.current) return false;
    const request = new AbortController();
    const { signal } = request;
    running.current = request;
    setState({ busy: true, error: '' });
    let message = '';
    try {
      await task(signal);
    } catch (failure) {
      message = errorMessage(failure, text('Could not load backups. Try again.'));
    }
    if (signal.aborted) return false;
    running.current = undefined;
    setState({ busy: false, error: message });
    return message === '';
  };
  return { busy, error, clearError: () => setState((state) => ({ ...state, error: '' })), run };
}
