export interface SharedFile {
  readonly name: string;
  readonly type: string;
  readonly bytes: Uint8Array;
  /** Over the list of apps. */
  readonly title: string;
}

export interface FileSharing {
  /** Hands a file to another app. `assertWanted` is called before there is a file and before anybody sees it. */
  shareFile(file: SharedFile, assertWanted: () => void): Promise<void>;
  /** Deletes what was shared before the last start, since the other app may still have been reading it. */
  removeTemporaryExports(): Promise<void>;
}
