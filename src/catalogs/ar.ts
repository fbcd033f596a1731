import type { Messages } from './messageCatalog';

export const ARABIC_CATALOG: Messages = {};
