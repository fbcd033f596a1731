/*
 * Provides a `Messages` record that has no entries.
 */
import type { Messages } from './messageCatalog';

export const BRAZILIAN_PORTUGUESE_CATALOG: Messages = {};
