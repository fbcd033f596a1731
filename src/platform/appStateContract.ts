/** "active" is in front of the person; "inactive" is behind a window of the system, as phones of one kind report it. */
export type AppPresence = 'active' | 'inactive' | 'background';

export interface DeviceAppState {
  appIsActive(): boolean;
  /** Reports every change until the returned function is called. */
  watchAppState(listener: (presence: AppPresence) => void): () => void;
}
