import type { Messages } from './messageCatalog';

export const FRENCH_CATALOG: Messages = {};
