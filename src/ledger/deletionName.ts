import type { Tombstone } from './types';

/** Names the deletion record of one thing. */
export function deletionName({ entityType, entityId }: Pick<Tombstone, 'entityType' | 'entityId'>): string {
  return `${entityType}:${entityId}`;
}
