import { prefixRange } from '../../platform/browserDatabase';
import type { DataKey, VaultHeader } from '../keys';
import { openJson, recordCipher, sealJson } from '../recordCipher';
import type { SyncStateRows } from '../syncStateContract';
import { vaultWrites } from '../writeQueue';
import { changeTexts, readTexts } from './besideVault';
import { WEB_SYNC_PREFIX } from './webStore';

const INDEX_KEY = `${WEB_SYNC_PREFIX}index`;
const UNIT_PREFIX = `${WEB_SYNC_PREFIX}unit:`;
const INDEX_PURPOSE = 'sync-index';
const unitPurpose = (path: string) => `sync-unit:${path}`;

/** One sealed entry for the record and all prints, since a print alone would let its unit's content be guessed. */
interface SyncIndex {
  readonly meta: string;
  readonly prints: readonly [path: string, print: string][];
}

export const loadSyncStateRows: SyncStateRows['loadSyncStateRows'] = async (dataKey, header) => {
  try {
    const index = await vaultWrites.enqueue(() => readIndex(dataKey, header));
    return index?.meta ? index : undefined;
  } catch {
    return undefined;
  }
};

async function readIndex(dataKey: DataKey, header: VaultHeader): Promise<SyncIndex | undefined> {
  const [sealed] = await readTexts([INDEX_KEY]);
  return sealed === undefined
    ? undefined
    : ((await openJson(dataKey, header.vaultId, sealed, INDEX_PURPOSE)) as SyncIndex);
}

export const loadSyncStateValues: SyncStateRows['loadSyncStateValues'] = async (dataKey, header, paths) => {
  const sealed = await vaultWrites.enqueue(() => readTexts(paths.map((path) => UNIT_PREFIX + path)));
  const cipher = recordCipher(dataKey, header.vaultId);
  try {
    const opened = paths.map(async (path, index): Promise<[string, string][]> => {
      const text = sealed[index];
      return text === undefined ? [] : [[path, (await cipher.open(text, unitPurpose(path))) as string]];
    });
    return (await Promise.all(opened)).flat();
  } finally {
    cipher.dispose();
  }
};

export const saveSyncStateRows: SyncStateRows['saveSyncStateRows'] = (dataKey, header, change) =>
  vaultWrites.enqueue(async () => {
    const { meta, replace, set, remove } = change;
    const prints = new Map(replace ? [] : (await readIndex(dataKey, header))?.prints);
    for (const path of remove) prints.delete(path);
    for (const [path, print] of set) prints.set(path, print);
    const index: SyncIndex = { meta, prints: [...prints] };
    const sealed = [
      [INDEX_KEY, await sealJson(dataKey, header.vaultId, index, INDEX_PURPOSE)] as const,
      ...(await sealUnits(dataKey, header, set)),
    ];
    await changeTexts(replace ? [prefixRange(UNIT_PREFIX)] : remove.map((path) => UNIT_PREFIX + path), sealed);
  });

async function sealUnits(dataKey: DataKey, header: VaultHeader, units: readonly (readonly [string, string, string])[]) {
  const cipher = recordCipher(dataKey, header.vaultId);
  try {
    return await Promise.all(
      units.map(async ([path, , value]) => [UNIT_PREFIX + path, await cipher.seal(value, unitPurpose(path))] as const),
    );
  } finally {
    cipher.dispose();
  }
}
