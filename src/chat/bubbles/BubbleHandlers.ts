import type { ChatMessage } from '@/chat/core/ChatMessage';
import type { MessageMeta } from '@/chat/core/MessageMeta';

/** What a room does with the taps on its bubbles. It must stay one object, or every bubble redraws. */
export interface BubbleHandlers {
  onLongPress: (message: ChatMessage) => void;
  onReply: (message: ChatMessage) => void;
  onOpenMedia: (message: ChatMessage) => void;
  onPressQuote: (messageId: string) => void;
  onRetry: (message: ChatMessage) => void;
  onPressMention: (userId: string) => void;
  onPressReactions: (message: ChatMessage) => void;
  onCallBack: (video: boolean) => void;
  onDoubleTap: (message: ChatMessage) => void;
  /** With the options that the member has chosen by now. Rejects when the vote fails. */
  onVote: (message: ChatMessage, options: number[]) => Promise<void>;
  onPatchMeta: (messageId: string, fields: MessageMeta) => void;
}

/** What every kind of content is drawn from. `fg` and `sub` are the inks that read on its bubble. */
export interface ContentProps {
  message: ChatMessage;
  meId: string;
  mine: boolean;
  fg: string;
  sub: string;
  handlers: BubbleHandlers;
}
