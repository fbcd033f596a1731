import type { CloudFile } from '../../../cloud/storage/storageTypes';
import { formatUiNumber } from '../../../localization/formatDates';
import { listed, tr } from '../../../localization/translate';

const MEGABYTE = 1_048_576;

/** A small wallet takes less than a hundredth, and still something. */
const megabytes = (bytes: number) =>
  formatUiNumber(bytes > 0 ? Math.max(0.01, bytes / MEGABYTE) : 0, { maximumFractionDigits: 2 });

export function versionSize({ size }: CloudFile): string {
  return size === undefined
    ? tr('File size unavailable')
    : tr('{size} MB', undefined, { size: megabytes(Number(size)) });
}

/** How many there are, and what they take. */
export function versionsSummary(files: readonly CloudFile[]): string {
  const total = files.reduce((sum, { size = '0' }) => sum + BigInt(size), 0n);
  const summary = tr('{count} versions, {size} MB', undefined, { count: files.length, size: megabytes(Number(total)) });
  const complete = files.every(({ size }) => size !== undefined);
  return listed(summary, complete ? undefined : tr('Some file sizes are unavailable.'));
}
