/*
 * Carries out what a member does to a message: reacting, starring, pinning, voting, editing,
 * deleting, copying and jumping to it. Most of the changes share one pattern: note or hold the new
 * value in the room's history or extras, send it inside `whileSent`, then settle or undo the local
 * change by the outcome. Events from the server can arrive during the wait, so `listenFor` is
 * called before the request and asked after it. Failures are mostly told by a toast here, but
 * `vote` lets them through to its caller.
 */
import { isEqual } from 'es-toolkit';

import { votePoll } from '@/chat/core/chatApi';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { votesOf } from '@/chat/core/ChatPoll';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { endEditOfDeleted } from '@/chat/room/composer/endEditOfDeleted';
import type { Room } from '@/chat/room/createRoom';
import { withReaction } from '@/chat/room/history/messageList';
import { roomStrings } from '@/chat/room/roomStrings';
import { plainMentions } from '@/core/format/mentions';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { liveState } from '@/maps/liveLocation/liveShares';
import { stopSharing } from '@/maps/liveLocation/liveSharing';
import { copyWithToast } from '@/ui/copyWithToast';
import { toast } from '@/ui/toast';

import { sendDeletion } from './keptDeletions';
import { sendEdit } from './keptEdits';
import { messageChoices, messageKey, NO_EMOJI } from './messageChoices';

const say = (key: keyof StringsOf<typeof roomStrings>) => toast.show(getPack(roomStrings)[key]);

/**
 * A message that is not among the loaded ones gives index -1: the member gets a toast, and neither
 * the scroll position nor the highlight changes.
 */
export function jumpTo({ history, scrolls, highlightedId }: Room, messageId: string): void {
  const index = history.state.get().messages.findIndex(({ id }) => id === messageId);
  if (index < 0) return say('chatQuoteNotLoaded');
  scrolls.emit(index);
  highlightedId.set(messageId);
}

/** The member's own emoji, given again, is taken back. */
export async function react(
  { roomId, meId, history, whileSent }: Room,
  { id }: ChatMessage,
  emoji: string,
): Promise<void> {
  const ownOf = (message?: ChatMessage) => message?.reactions?.[meId] ?? NO_EMOJI;
  const before = history.find(id);
  // With 👍 as the member's own, another 👍 asks for `NO_EMOJI`, while 😂 asks for 😂 and replaces it.
  const wanted = ownOf(before) === emoji ? NO_EMOJI : emoji;
  const withOwn = (own: string) => (message: ChatMessage) => withReaction(message, meId, own);
  const endHold = history.holdReaction(id, withOwn(wanted));
  try {
    await whileSent(messageChoices.emoji.choose(messageKey(roomId, id), wanted, { shown: ownOf(before) }));
    endHold();
    // A page that was read before may still come.
    history.changeMessage(id, withOwn(wanted));
  } catch (error) {
    // `endHold` runs before `changeMessage`, being part of its argument. The reaction on the
    // message it returns goes first; the one read before the tap serves only if it returns none.
    history.changeMessage(id, withOwn(ownOf(endHold() ?? before)));
    const refusal = blockErrorText(error, getStrings());
    if (refusal) toast.show(refusal);
  }
}

export async function star({ roomId, extras, whileSent }: Room, { id }: ChatMessage): Promise<void> {
  // The wanted state is the opposite of what the store says now, not of what the passed message
  // says.
  const isStarred = !extras.state.get().starredIds.includes(id);
  const endHold = extras.holdStar(id, isStarred);
  try {
    await whileSent(messageChoices.starred.choose(messageKey(roomId, id), isStarred)).finally(endHold);
    say(isStarred ? 'chatStarredDone' : 'chatUnstarred');
  } catch {
    // The first hold has already ended in `finally`, so the former state is set by a second hold
    // that ends at once.
    extras.holdStar(id, !isStarred)();
    toast.show(getStrings().somethingWrong);
  }
}

export async function pin(
  { roomId, history, extras, whileSent }: Room,
  { id, isPinned }: ChatMessage,
): Promise<void> {
  // Must come before the request, or an event that arrives while it is under way would go
  // unnoticed. Unlike a reaction or a star, the pin is not shown until the server has answered.
  const hasHeard = history.listenFor(id, 'isPinned');
  try {
    await whileSent(messageChoices.pinned.choose(messageKey(roomId, id), !isPinned));
    // Somebody else may have changed it since.
    if (!hasHeard()) history.changeMessage(id, (message) => ({ ...message, isPinned: !isPinned }));
    await extras.reloadPinned();
  } catch {
    toast.show(getStrings().somethingWrong);
  }
}

export async function vote(
  { roomId, meId, history, whileSent }: Room,
  { id }: ChatMessage,
  options: number[],
): Promise<void> {
  const hasHeard = history.listenFor(id, 'meta');
  const answer = await whileSent(votePoll(roomId, id, options));
  const told = history.find(id)?.meta?.pollResults;
  // Events tell of every vote, this one too, and so of those that came after it. So does a page that knows this one.
  const heard = hasHeard() || isEqual(told?.myVotes, answer.myVotes) ? told : undefined;
  const myVotes = (heard && votesOf(meId, heard)) ?? answer.myVotes;
  // Later spreads win: where both have a field, what was heard replaces the answer, and `myVotes`
  // is set last because it has been worked out separately.
  history.patchMeta(id, { pollResults: { ...answer, ...heard, myVotes } });
}

export async function remove(
  { roomId, meId, history, queue, whileSent }: Room,
  message: ChatMessage,
  forEveryone: boolean,
): Promise<void> {
  const { id, localStatus, senderId } = message;
  // A message that still has a local status is only taken out of the queue; no deletion is sent.
  if (localStatus) return queue.discard(id);
  try {
    // A live location would go on, with no card left to stop it by.
    if (senderId === meId && liveState.get().shares.has(id)) await stopSharing(id);
  } catch {
    return say('chatDeleteFailed');
  }
  // The message leaves the list before the request is sent. The returned callback is called only
  // after success.
  const noteDeleted = history.removeMessage(id);
  try {
    await whileSent(sendDeletion(roomId, id, forEveryone ? 'all' : 'me'));
    noteDeleted();
  } catch (error) {
    const refreshing = history.putBack(message);
    // Other errors than a refusal leave open whether the deletion went through, so the refresh is
    // awaited first. The toast then appears only if the message is still there.
    if (!isRefusal(error)) await refreshing;
    if (history.find(id)) say('chatDeleteFailed');
  }
}

export async function edit(room: Room, message: ChatMessage, content: string): Promise<void> {
  const { roomId, history, draft } = room;
  // Read before the subject is cleared and the request awaited, as the draft can change meanwhile;
  // `handBackEdit` needs it after a failure.
  const written = draft.text.get();
  draft.subject.set(null);
  // Unchanged text needs no request, unless the outcome of an earlier edit is unsure. If "a"
  // became "b" and no answer came, the server may hold "b", so "a" has to be sent again.
  if (content === message.content && !messageChoices.content.isUnsure(messageKey(roomId, message.id))) return;
  const edited = { content, updatedAt: new Date().toISOString() };
  const hasHeard = history.listenFor(message.id, 'content');
  // `hasHeard` is asked each time the function is applied, so content that the server reports
  // during the wait is not covered by the local text.
  const endChange = history.changeWhileSent(message.id, (entry) =>
    hasHeard() ? entry : { ...entry, ...edited },
  );
  try {
    await room.whileSent(sendEdit(roomId, message, content)).finally(endChange);
  } catch (error) {
    if (hasHeard()) return;
    // A 404 in a room that is not gone is taken to mean that the message was deleted: it leaves
    // the list and the edit is handed on. In a room that is gone, the old text is restored below.
    if (readFailure(error).status === 404 && !history.state.get().isGone) {
      history.removeMessage(message.id);
      return endEditOfDeleted(room, message.content, content);
    }
    const { content: before, updatedAt } = message;
    // Only the text and its time are reset; whatever else changed in the entry during the wait is
    // kept.
    history.changeMessage(message.id, (entry) => ({ ...entry, content: before, updatedAt }));
    draft.handBackEdit(message, content, written);
    toast.show(blockErrorText(error, getStrings()) ?? getPack(roomStrings).chatEditFailed);
  }
}

export const copy = ({ content }: ChatMessage) =>
  copyWithToast(plainMentions(content), getPack(roomStrings).chatCopied, getStrings().somethingWrong);
