import { omit } from 'es-toolkit';

import type { ChatMessage, MessageUpdate } from '@/chat/core/ChatMessage';
import { timeOf } from '@/chat/room/history/messageList';
import { isVerdict } from '@/core/http/readFailure';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { readList, readNumber, readRecord, readText } from '@/lib/read';

import { messageChoices, messageKey, readMessage } from './messageChoices';

interface KeptEdit {
  /** What it may say by now: an earlier edit may have got lost too. */
  before: string[];
  content: string;
  /** An earlier version did not note it. */
  writtenAt?: number;
}

function readEdit(json: unknown): KeptEdit {
  const { before, content, writtenAt } = readRecord(json);
  return {
    before: readList(before, readText),
    content: readText(content) ?? '',
    writtenAt: readNumber(writtenAt),
  };
}

/** What is on its way, by message. */
const edits = createKeptEntries('chatEdits', readEdit);

export async function sendEdit(roomId: string, message: ChatMessage, content: string): Promise<void> {
  const key = messageKey(roomId, message.id);
  const before = [...(edits.get()[key]?.before ?? []), message.content];
  edits.set(key, { before, content, writtenAt: timeOf(message) });
  await messageChoices.content.choose(key, content).finally(edits.forgetting(key));
}

/** Until the server has heard of the newest edit, it still tells of the one before. */
export function withoutOldText(update: MessageUpdate): MessageUpdate {
  const { id, conversationId, content } = update;
  const edit = edits.get()[messageKey(conversationId, id)];
  const isOld = content !== undefined && content !== edit?.content && edit?.before.includes(content);
  return isOld ? omit(update, ['content', 'updatedAt']) : update;
}

async function resume(key: string, kept: KeptEdit) {
  const forget = edits.forgetting(key);
  try {
    const now = await readMessage(key, kept.writtenAt);
    if (edits.get()[key] !== kept) return;
    // Days may have passed, and another phone may have changed or deleted it since.
    if (now && kept.before.includes(now.content)) await messageChoices.content.choose(key, kept.content);
    forget();
  } catch (error) {
    if (isVerdict(error)) forget();
  }
}

/** Goes on with what was on its way when the member left the account, or the app ended. */
export async function resumeEdits(roomId: string): Promise<void> {
  await edits.load();
  for (const [key, kept] of Object.entries(edits.get()))
    if (kept && key.startsWith(messageKey(roomId, ''))) void resume(key, kept);
}
