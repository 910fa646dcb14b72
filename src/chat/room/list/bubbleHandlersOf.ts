/*
 * Translates what a member does to a bubble into changes of one room: opening a panel, choosing
 * what to answer, or starting an action such as a vote.
 */
import type { BubbleHandlers } from '@/chat/bubbles/BubbleHandlers';
import { jumpTo, react, vote } from '@/chat/room/actions/messageActions';
import { HEART } from '@/chat/room/actions/ReactionBar';
import { call } from '@/chat/room/actions/roomNavigation';
import type { Room } from '@/chat/room/createRoom';
import { openProfile } from '@/social/post/postNavigation';

export const bubbleHandlersOf = (room: Room): BubbleHandlers => ({
  onLongPress: (message) => room.panel.set({ kind: 'actions', message }),
  // The next message enqueued takes this one as its replyTo and then clears the subject.
  onReply: (message) => room.draft.subject.set({ mode: 'reply', message }),
  // A long press on a picture also ends as a tap, which must not replace the actions.
  onOpenMedia: (message) => room.panel.update((open) => open ?? { kind: 'viewer', message }),
  onPressQuote: (messageId) => jumpTo(room, messageId),
  // The outbox keeps its jobs by client id, not by message id.
  onRetry: ({ clientId }) => void room.queue.runJob(clientId ?? ''),
  onPressMention: openProfile,
  // Replaces whatever panel is open, unlike onOpenMedia.
  onPressReactions: (message) => room.panel.set({ kind: 'reactions', message }),
  onCallBack: (video) => call(room, video),
  onDoubleTap: (message) => void react(room, message, HEART),
  onVote: (message, options) => vote(room, message, options),
  onPatchMeta: room.history.patchMeta,
});
