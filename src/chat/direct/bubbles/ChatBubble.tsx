/*
 * Turns a message of the document database into the props of BubbleFrame. A bot's message leaves
 * early as a notice; for others the type decides whether an attachment is drawn and whether the
 * text counts as its caption. Pin and delete come from the chat's context hook and are bound here
 * to the message and its peer.
 */
import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import type { MessageType } from '@/chat/core/chatKinds';
import { useChat } from '@/chat/direct/useChat';
import type { Attachment } from '@/chat/documents/messageDocs';

import { BubbleAttachment } from './BubbleAttachment';
import { BubbleFrame, type BubbleState } from './BubbleFrame';
import { attachedTypeOf, captionOf } from './bubbleRules';
import { BubbleText } from './BubbleText';

interface Props extends BubbleState {
  /** Of the message's document. */
  messageId: string;
  message: string;
  type?: MessageType;
  attachments?: Attachment[];
  sender?: { username?: string };
  /** The peer; a group's message has none. */
  oppositeUid?: string;
  isGroup?: boolean;
  isZibbo?: boolean;
  isBotMessage?: boolean;
  editMessage?: () => void;
}

/** One message of a chat that is kept in the document database. */
export function ChatBubble({
  messageId,
  message,
  type,
  attachments,
  sender,
  oppositeUid,
  isGroup,
  isZibbo,
  isBotMessage,
  editMessage,
  ...state
}: Props) {
  // Stands before the early return, since hooks must run in the same order on every render.
  const chat = useChat();
  if (isBotMessage) return <SystemNotice text={message} />;

  const togglePin = isZibbo ? chat.onTogglePinZibboMessage : chat.onTogglePinMessage;
  const remove = isZibbo ? chat.onDeleteZibboMessage : chat.onDeleteMessage;
  const attachedType = attachedTypeOf(type);
  // Just the first attachment is drawn; the fallback covers a missing list as well as an empty
  // one.
  const { url, name } = attachments?.[0] ?? {};
  const text = captionOf(message, attachedType !== undefined);
  // A deleted message can still be unpinned.
  const mayTogglePin = !state.isDeleted || state.alreadyPined;

  // A message with neither text nor a drawable attachment still counts as having text, so that its
  // bubble keeps the padding.
  return (
    <BubbleFrame
      {...state}
      id={messageId}
      author={isGroup && !state.isMe ? sender?.username : undefined}
      hasText={text !== '' || !attachedType}
      onTogglePin={mayTogglePin ? () => void togglePin(messageId, oppositeUid) : undefined}
      onDelete={(forEveryone) => void remove(messageId, oppositeUid, forEveryone)}
      onEdit={editMessage}
    >
      {attachedType && (
        <BubbleAttachment
          type={attachedType}
          url={url}
          name={name}
          onLongPress={state.isMe ? editMessage : undefined}
        />
      )}
      <BubbleText text={text} isMe={state.isMe} />
    </BubbleFrame>
  );
}
