import type { Messages } from './messageCatalog';

export const SPANISH_CATALOG: Messages = {};
