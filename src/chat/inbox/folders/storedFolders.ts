import { storedRecord } from '@/core/storage/storedRecord';
import { onAccountChange } from '@/lib/accountChange';

import { readFolders } from './ChatFolder';

export const storedFolders = storedRecord('@cvrq_chat_folders', readFolders);

/** The phone has one key for every account. Call it at start: a member may leave without ever opening the inbox. */
export function forgetFoldersWithAccount() {
  return onAccountChange(() => {
    storedFolders
      .remove()
      .catch((error: unknown) => console.warn('The chat folders could not be removed', error));
  });
}
