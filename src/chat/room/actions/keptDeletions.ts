import { deleteChatMessage } from '@/chat/core/chatApi';
import { isVerdict } from '@/core/http/readFailure';
import { createKeptEntries } from '@/core/store/createKeptEntries';

import { idsIn, messageKey } from './messageChoices';

type Scope = Parameters<typeof deleteChatMessage>[2];

/** For whom, by message. */
const deletions = createKeptEntries<Scope>('chatDeletions', (json) => (json === 'all' ? 'all' : 'me'));

/** The message has left the screen by now, so nobody would see that it is still there. */
export async function sendDeletion(roomId: string, messageId: string, scope: Scope): Promise<void> {
  const key = messageKey(roomId, messageId);
  deletions.set(key, scope);
  await deleteChatMessage(roomId, messageId, scope).finally(deletions.forgetting(key));
}

/** Goes on with what was on its way when the member left the account, or the app ended. */
export async function resumeDeletions(): Promise<void> {
  await deletions.load();
  for (const [key, scope] of Object.entries(deletions.get())) {
    const forget = deletions.forgetting(key);
    if (scope)
      deleteChatMessage(...idsIn(key), scope).then(forget, (error: unknown) => {
        if (isVerdict(error)) forget();
      });
  }
}
