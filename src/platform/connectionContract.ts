export interface DeviceConnection {
  /** Only where the device tells. A connection that is there may still reach nothing. */
  knownToBeOffline(): boolean;
  /** Calls back whenever the connection is there again, until the returned function is called. */
  onConnectionRestored(listener: () => void): () => void;
}
