export { loadSyncStateRows, loadSyncStateValues, saveSyncStateRows } from './sqlite/syncState';
