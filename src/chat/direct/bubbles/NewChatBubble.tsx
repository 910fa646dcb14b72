/*
 * Turns a message of the main API into the props of BubbleFrame, with pin and delete as requests
 * that show a toast when they fail. A bot's message becomes a notice instead. For the rest, the
 * deletion marks, the media type and the content are worked out first, because they decide
 * together which actions, which attachment and which text the bubble gets. A shared post replaces
 * the text with a card.
 */
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { SharedPostCard } from '@/chat/bubbles/content/SharedPostCard';
import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import { botText } from '@/chat/core/botText';
import { deleteChatMessage } from '@/chat/core/chatApi';
import { type ChatMessage, isEdited, kindOf } from '@/chat/core/ChatMessage';
import { getFilename } from '@/chat/core/getFilename';
import { quoteLabel } from '@/chat/core/quoteLabel';
import { messageChoices, messageKey } from '@/chat/room/actions/messageChoices';
import { roomStrings } from '@/chat/room/roomStrings';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { BubbleAttachment } from './BubbleAttachment';
import { BubbleFrame } from './BubbleFrame';
import { attachedTypeOf, deletionOfMessage } from './bubbleRules';
import { BubbleText } from './BubbleText';

interface Props {
  item: ChatMessage;
  isGroup?: boolean;
  /** For the notice that the group was created. */
  roomName?: string;
  /** For a tap beside what the bubble itself opens, such as a photo. */
  onOpen?: () => void;
  editMessage?: (item: ChatMessage) => void;
  callbackPined?: (item: ChatMessage, isPinned: boolean) => void;
}

/** One message of the main API, outside its room. */
export function NewChatBubble({ item, isGroup, roomName, onOpen, editMessage, callbackPined }: Props) {
  const common = useStrings();
  const { sharedPostOpen } = usePack(bubbleStrings);
  const { chatDeleteFailed } = usePack(roomStrings);
  const meId = useCurrentUser()?.id ?? '';
  const { id, conversationId: roomId, file } = item;

  // Sends the wanted state and not a toggle: for a pinned item it chooses false. The callback gets
  // that same value, and just after the request has succeeded.
  const pin = useSubmit(
    () =>
      messageChoices.pinned
        .choose(messageKey(roomId, id), !item.isPinned)
        .then(() => callbackPined?.(item, !item.isPinned)),
    () => toast.show(common.chatSettingFailed),
  );
  // The frame's answer becomes the API's scope: true is 'all', false is 'me'.
  const remove = useSubmit(
    (forEveryone: boolean) => deleteChatMessage(roomId, id, forEveryone ? 'all' : 'me'),
    () => toast.show(chatDeleteFailed),
  );
  // Comes after the hooks above, which must run for a bot's message too.
  if (item.isBotMessage) return <SystemNotice text={botText(item, { meId, group: roomName }, common)} />;

  const isMe = item.senderId === meId;
  // When this says deleted, the frame gets no pin handler and adds no delete action, so the bubble
  // has no swipe at all.
  const deletion = deletionOfMessage(item, meId);
  const isPost = kindOf(item) === 'POST';
  // View-once media open only in their room.
  const attachedType = item.meta?.viewOnce ? undefined : attachedTypeOf(item.mediaType);
  // Any deletion mark rules out editing, also one that leaves the message visible to this member.
  const edit = editMessage && !item.deleteType ? () => editMessage(item) : undefined;
  // A photo without content stays without text, while a view-once photo, which has no attachedType
  // here, is described by its quote label.
  const text = item.content || (attachedType ? '' : quoteLabel(item, common));

  return (
    <BubbleFrame
      {...deletion}
      id={id}
      isMe={isMe}
      createdAt={item.createdAt}
      isEdited={isEdited(item)}
      alreadyPined={item.isPinned}
      author={isGroup && !isMe ? `@${item.sender?.username ?? ''}` : undefined}
      hasText={text !== ''}
      onTogglePin={deletion.isDeleted ? undefined : pin.submit}
      onDelete={remove.submit}
      onEdit={edit}
      onOpen={onOpen}
    >
      {attachedType && (
        <BubbleAttachment
          type={attachedType}
          url={file}
          name={getFilename(file)}
          onLongPress={isMe ? edit : undefined}
        />
      )}
      {isPost ? (
        <SharedPostCard
          postLink={file}
          thumb={item.fileThumb}
          message={item.content}
          label={common.sharedPostLabel}
          openLabel={sharedPostOpen}
        />
      ) : (
        <BubbleText text={text} isMe={isMe} />
      )}
    </BubbleFrame>
  );
}
