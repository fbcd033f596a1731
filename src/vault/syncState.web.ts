export { loadSyncStateRows, loadSyncStateValues, saveSyncStateRows } from './browser/syncState';
