import { isRefusal } from '@/core/http/readFailure';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { readText } from '@/lib/read';

import { messageChoices, messageKey } from './messageChoices';

/** The new texts that are on their way, by message. */
const edits = createKeptEntries('chatEdits', readText);

export async function sendEdit(roomId: string, messageId: string, content: string): Promise<void> {
  const key = messageKey(roomId, messageId);
  edits.set(key, content);
  await messageChoices.content.choose(key, content).finally(edits.forgetting(key));
}

/** Goes on with what was on its way when the member left the account, or the app ended. */
export async function resumeEdits(roomId: string): Promise<void> {
  await edits.load();
  for (const [key, content] of Object.entries(edits.get())) {
    if (!content || !key.startsWith(messageKey(roomId, ''))) continue;
    const forget = edits.forgetting(key);
    messageChoices.content.choose(key, content).then(forget, (error: unknown) => {
      if (isRefusal(error)) forget();
    });
  }
}
