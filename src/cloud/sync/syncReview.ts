/** What only the owner can decide: each value that two devices have changed differently, and what was chosen. */
import type { Wallet } from '../../ledger/types';
import { precisionDigits } from '../../localization/currencies';
import { text } from '../../localization/translate';
import type { SyncUnitKey } from '../../vault/syncUnits';
import type { ResolvedValues, SyncDifference, SyncPath } from './Choices';
import type { WalletFrame } from './mergeFrames';
import { frameKey, type SyncContent } from './SyncContent';
import { sameForSync, syncFingerprint } from './stableValue';

export interface SyncAlternative {
  readonly id: string;
  /** Absent for a deletion. */
  readonly value?: unknown;
  readonly source: 'local' | 'cloud';
}

export interface SyncReviewConflict {
  readonly path: SyncPath;
  readonly local?: unknown;
  readonly remote?: unknown;
  /** Absent when this device has no such wallet, as is what its amounts are in. */
  readonly walletName?: string;
  readonly currency?: string;
  readonly minorDigits?: number;
  /** What this device has stands first. */
  readonly alternatives: readonly SyncAlternative[];
  readonly fingerprint: string;
}

export interface SyncReview {
  /** Tells whether the vault is still the one that was reviewed. */
  readonly basis: string;
  readonly heads: readonly string[];
  readonly conflicts: readonly SyncReviewConflict[];
}

export interface SyncChoice {
  readonly fingerprint: string;
  readonly side: 'local' | 'remote';
  /** The id of an alternative. Without it the first stands for this device, the last for the cloud. */
  readonly version?: string;
}

export interface SyncAnswer {
  readonly plan: SyncReview;
  readonly choices: ReadonlyMap<SyncPath, SyncChoice>;
}

/** The answers were given in view of something else. */
export class SyncReviewChangedError extends Error {
  override readonly name = 'SyncReviewChangedError';
}

export function reviewChanged(): Error {
  return new SyncReviewChangedError(text('The sync review changed. Review every conflict again.'));
}

export function differenceFingerprint({ base, local, remote }: SyncDifference): Promise<string> {
  return syncFingerprint([base, local, remote]);
}

export async function groupConflicts(
  differences: readonly SyncDifference[],
  device: SyncContent,
): Promise<SyncReviewConflict[]> {
  const byPath = new Map<SyncPath, SyncDifference[]>();
  for (const difference of differences) {
    byPath.set(difference.path, [...(byPath.get(difference.path) ?? []), difference]);
  }
  return Promise.all([...byPath.values()].map((group) => reviewConflict(group, device)));
}

async function reviewConflict(group: readonly SyncDifference[], device: SyncContent): Promise<SyncReviewConflict> {
  const { path, local, remote } = group[0] as SyncDifference;
  const { wallet, value: current } = valueAt(device, path);
  const versions = group.flatMap((difference) => [difference.local, difference.remote]);
  // A wallet that is new to this device has only what other devices made of it.
  const insideNewWallet = path.split('/').length > 2 && !wallet;
  const alternatives = new Map<string, SyncAlternative>();
  for (const value of insideNewWallet ? versions : [current, ...versions]) {
    const id = await syncFingerprint(value);
    const source = !insideNewWallet && sameForSync(value, current) ? 'local' : 'cloud';
    if (!alternatives.has(id)) alternatives.set(id, { id, source, ...(value !== undefined && { value }) });
  }
  const fingerprints = await Promise.all(group.map(differenceFingerprint));
  const fingerprint = await syncFingerprint([path, fingerprints, [...alternatives.keys()]]);
  const sides = { ...(local !== undefined && { local }), ...(remote !== undefined && { remote }) };
  return { path, ...sides, ...(wallet && wordsOf(wallet)), alternatives: [...alternatives.values()], fingerprint };
}

/** What tells a person which wallet it is, and what its numbers mean. */
function wordsOf({ settings: { walletName, baseCurrency: currency, currencyPrecision } }: WalletFrame) {
  return { walletName, currency, minorDigits: precisionDigits(currencyPrecision, currency) };
}

const LETTERS: Readonly<Record<string, string>> = { entry: 'e', schedule: 'r', budget: 'b' };

/** What a device has at a path. */
function valueAt(content: SyncContent, path: SyncPath): { readonly wallet?: WalletFrame; readonly value?: unknown } {
  const [, walletId, kind, ...rest] = path.split('/');
  if (walletId === undefined) return { value: content.get('p') };
  const wallet = content.get(frameKey(walletId)) as WalletFrame | undefined;
  if (!wallet) return {};
  if (kind === undefined || kind === 'currency') return { wallet, value: content.wallet(walletId) };
  if (kind === 'openingBalance') return { wallet, value: wallet.openingBalance };
  const name = rest.join('/');
  if (kind === 'settings') return { wallet, value: wallet.settings[name as keyof Wallet['settings']] };
  return { wallet, value: content.get(`w/${walletId}/${LETTERS[kind]}/${name}` as SyncUnitKey) };
}

/** The chosen value of each conflict. Refuses choices that were made in view of others. */
export function chosenValues({ plan, choices }: SyncAnswer, conflicts: readonly SyncReviewConflict[]): ResolvedValues {
  if (plan.conflicts.length !== conflicts.length) throw reviewChanged();
  const planned = new Map(plan.conflicts.map(({ path, fingerprint }) => [path, fingerprint]));
  return new Map(
    conflicts.map(({ path, fingerprint, alternatives }) => {
      const choice = choices.get(path);
      if (planned.get(path) !== fingerprint || choice?.fingerprint !== fingerprint) throw reviewChanged();
      const chosen =
        choice.version === undefined
          ? alternatives.at(choice.side === 'local' ? 0 : -1)
          : alternatives.find(({ id }) => id === choice.version);
      if (!chosen) throw new Error(text('Choose a version for every conflict.'));
      return [path, chosen.value];
    }),
  );
}
