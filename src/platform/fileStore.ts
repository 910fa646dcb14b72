import { endWithAccount } from '@/lib/endWithAccount';

export interface FileStore {
  /** Stores a local file under `path`, and answers the address that it can be downloaded from. */
  upload: (
    path: string,
    file: { uri: string; type?: string },
    onProgress?: (sentBytes: number, totalBytes: number) => void,
  ) => Promise<string>;
}

/** The hosted file store that goes with the document database. */
export const fileStore: FileStore = endWithAccount(
  process.env.EXPO_PUBLIC_SANDBOX === '1'
    ? require('./fileStore/sandboxFileStore').sandboxFileStore
    : require('./fileStore/firebaseFileStore').firebaseFileStore,
);
