import { xor } from 'es-toolkit';

import { reactToMessage } from '@/chat/core/chatApi';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { toggleStar } from '@/chat/info/chatSettingsApi';
import type { Room } from '@/chat/room/createRoom';
import { withReaction } from '@/chat/room/history/messageList';
import { roomStrings } from '@/chat/room/roomStrings';
import { Chat } from '@/core/api/Chat';
import { plainMentions } from '@/core/format/mentions';
import type { StringsOf } from '@/i18n/definePack';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { liveState } from '@/maps/liveLocation/liveShares';
import { stopSharing } from '@/maps/liveLocation/liveSharing';
import { copyWithToast } from '@/ui/copyWithToast';
import { toast } from '@/ui/toast';

const HIGHLIGHT_MS = 1600;

const say = (key: keyof StringsOf<typeof roomStrings>) => toast.show(getPack(roomStrings)[key]);

export function jumpTo({ history, scrolls, highlightedId }: Room, messageId: string): void {
  const index = history.state.get().messages.findIndex(({ id }) => id === messageId);
  if (index < 0) return say('chatQuoteNotLoaded');
  scrolls.emit(index);
  highlightedId.set(messageId);
  setTimeout(() => highlightedId.update((id) => (id === messageId ? null : id)), HIGHLIGHT_MS);
}

/** The member's own emoji, given again, is taken back. */
export async function react(
  { roomId, meId, history }: Room,
  { id }: ChatMessage,
  emoji: string,
): Promise<void> {
  const before = history.find(id)?.reactions?.[meId];
  const show = (own: string | undefined) =>
    history.changeMessage(id, (message) => withReaction(message, meId, own));
  show(before === emoji ? undefined : emoji);
  try {
    await reactToMessage(roomId, id, emoji);
  } catch (error) {
    show(before);
    const refusal = blockErrorText(error, getStrings());
    if (refusal) toast.show(refusal);
  }
}

export async function star({ roomId, extras }: Room, { id }: ChatMessage): Promise<void> {
  const wasStarred = extras.state.get().starredIds.includes(id);
  const flip = () => extras.patch({ starredIds: xor(extras.state.get().starredIds, [id]) });
  flip();
  await toggleStar(roomId, id).then(() => say(wasStarred ? 'chatUnstarred' : 'chatStarredDone'), flip);
}

export async function pin({ roomId, history, extras }: Room, { id, isPinned }: ChatMessage): Promise<void> {
  try {
    await Chat.UpdatePinMessage(roomId, id);
    history.changeMessage(id, (message) => ({ ...message, isPinned: !isPinned }));
    await extras.reloadPinned();
  } catch {
    toast.show(getStrings().somethingWrong);
  }
}

export async function remove(
  { roomId, meId, history, queue }: Room,
  { id, localStatus, senderId }: ChatMessage,
  forEveryone: boolean,
): Promise<void> {
  if (localStatus) return queue.discard(id);
  try {
    // A live location would go on, with no card left to stop it by.
    if (senderId === meId && liveState.get().shares.has(id)) await stopSharing(id);
  } catch {
    return say('chatDeleteFailed');
  }
  history.removeMessage(id);
  await Chat.DeleteMessage(roomId, id, { type: forEveryone ? 'all' : 'me' }).catch(() =>
    say('chatDeleteFailed'),
  );
}

export async function edit(
  { roomId, history, draft: { subject } }: Room,
  message: ChatMessage,
  content: string,
): Promise<void> {
  subject.set(null);
  if (content === message.content) return;
  const show = (fields: Partial<ChatMessage>) =>
    history.changeMessage(message.id, (entry) => ({ ...entry, ...fields }));
  show({ content, updatedAt: new Date().toISOString() });
  try {
    await Chat.UpdateMessage(roomId, message.id, { content });
  } catch (error) {
    show({ content: message.content, updatedAt: message.updatedAt });
    subject.update((now) => now ?? { mode: 'edit', message, text: content });
    toast.show(blockErrorText(error, getStrings()) ?? getPack(roomStrings).chatEditFailed);
  }
}

export const copy = ({ content }: ChatMessage) =>
  copyWithToast(plainMentions(content), getPack(roomStrings).chatCopied, getStrings().somethingWrong);
