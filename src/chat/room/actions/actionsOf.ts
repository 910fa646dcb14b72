import { type ChatMessage, isDeletedFor, kindOf } from '@/chat/core/ChatMessage';
import { isViewerMedia } from '@/media/viewer/ViewerItem';

const ACTIONS = ['reply', 'forward', 'copy', 'edit', 'star', 'pin', 'delete'] as const;
const NOT_FORWARDABLE = ['CALL', 'MEETING', 'STORY_REPLY', 'LIVE_LOCATION'];
const NOT_COPYABLE = ['CALL', 'LIVE_LOCATION'];

export type MessageAction = (typeof ACTIONS)[number];

/** View-once media must not be seen again, saved or passed on. */
export const isBrowsable = (message: ChatMessage) => isViewerMedia(message) && !message.meta?.viewOnce;

export const isForwardable = (message: ChatMessage, meId: string) =>
  !message.isBotMessage &&
  !message.localStatus &&
  !message.meta?.viewOnce &&
  !isDeletedFor(message, meId) &&
  !NOT_FORWARDABLE.includes(kindOf(message));

/** What a message allows, in the menu's order. */
export function actionsOf(message: ChatMessage, meId: string): MessageAction[] {
  const kind = kindOf(message);
  // The server knows no id of a queued copy.
  const isSaved = !message.localStatus;
  const allowed: Record<MessageAction, boolean> = {
    reply: isSaved,
    forward: isForwardable(message, meId),
    copy: message.content !== '' && !NOT_COPYABLE.includes(kind),
    edit: isSaved && message.senderId === meId && kind === 'TEXT',
    star: isSaved,
    pin: isSaved,
    delete: true,
  };
  return ACTIONS.filter((action) => allowed[action]);
}
