/*
 * Draws one message of a chat: the sender's name, the forwarded mark, the quote, the content and
 * the footer inside the bubble, with reactions and the retry button beneath it. Whose message it
 * is and the shape of its content are worked out first, and colours, padding and the footer's
 * place follow from these. Taps leave through `handlers`, except the one on the sender's name,
 * which opens a direct chat. `TouchedMessage` wraps the whole row, including what lies beneath the
 * bubble.
 */
import { memo } from 'react';

import { BRAND } from '@/chat/core/BRAND';
import { type ChatMessage, isDeletedFor } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { BubbleFooter } from './BubbleFooter';
import type { BubbleHandlers } from './BubbleHandlers';
import { shapeOf } from './bubbleRules';
import { bubbleStrings } from './bubbleStrings';
import { MessageContent } from './content/MessageContent';
import { openDirectChat } from './openDirectChat';
import { Quote } from './Quote';
import { ReactionsRow } from './ReactionsRow';
import { TouchedMessage } from './TouchedMessage';
import type { MessageTouch } from './useMessageTouch';

/**
 * Shapes that get a thin edge of 3 points around them instead of the wider padding of text.
 */
const FRAMED_SHAPES = ['IMAGE', 'VIDEO', 'GIF'];
/**
 * On the member's own bubble both inks are the same, so the forwarded mark and the footer are as
 * strong as the text. On others' bubbles they are muted.
 */
const MY_INKS = { fg: chatTheme.mineText, sub: chatTheme.mineText };
const THEIR_INKS = { fg: chatTheme.theirsText, sub: chatTheme.mute };

interface Props {
  message: ChatMessage;
  meId: string;
  /** More than one person may be on the other side. */
  namesSenders: boolean;
  /** The message starts a run of one sender's. */
  showSender: boolean;
  highlighted: boolean;
  starred: boolean;
  /**
   * Shows only on the member's own messages, as the footer draws no delivery state on others'.
   */
  seen: boolean;
  /** What the message quotes, if the room holds it. It may have been edited since, and a quote hides no view-once photo. */
  answered: ChatMessage | undefined;
  handlers: BubbleHandlers;
  /**
   * `memo` compares props by reference, so an object made anew on each render would redraw the
   * bubble each time.
   */
  touch: MessageTouch;
}

// Memoised by hand: a list's `renderItem` is out of the compiler's reach.
export const MessageBubble = memo(function MessageBubble({
  message,
  meId,
  namesSenders,
  showSender,
  highlighted,
  starred,
  seen,
  answered,
  handlers,
  touch,
}: Props) {
  const strings = usePack(bubbleStrings);
  const mine = message.senderId === meId;
  const inks = mine ? MY_INKS : THEIR_INKS;
  // Deletion is checked before the shape, so a deleted photo becomes `DELETED` and loses its frame
  // as well as its picture.
  const shape = isDeletedFor(message, meId) ? 'DELETED' : shapeOf(message);
  const isSticker = shape === 'STICKER';
  const isFramed = FRAMED_SHAPES.includes(shape);
  const openActions = () => handlers.onLongPress(message);

  // The footer's place depends on shape and text. A photo with the text "Hi" gives `caption`, and
  // the footer stands in the flow below it; the same photo without text gives `media`, and the
  // footer floats over the picture. A quote takes its content from `answered` when the room holds
  // that message, and otherwise keeps what `replyTo` carries.
  return (
    <TouchedMessage
      message={message}
      mine={mine}
      touch={touch}
      style={[showSender && styles.runStart, highlighted && styles.highlighted]}
    >
      <View
        style={[
          styles.bubble,
          !isSticker && [styles.filled, mine ? styles.mine : styles.theirs],
          isFramed && styles.framed,
        ]}
      >
        {namesSenders && showSender && !mine && message.sender?.username ? (
          <Touchable
            hitSlop={10}
            onPress={() => void openDirectChat(message.senderId)}
            style={[styles.heading, isFramed && styles.inset]}
          >
            <Text style={styles.sender}>{message.sender.username}</Text>
          </Touchable>
        ) : null}
        {message.meta?.forwardedFromId ? (
          <View style={[styles.heading, isFramed && styles.inset]}>
            <Icon name="corner-up-right" size={12} color={inks.sub} />
            <Text style={[styles.forwarded, { color: inks.sub }]}>{strings.forwarded}</Text>
          </View>
        ) : null}
        {message.replyTo && (
          <Quote
            quoted={{ ...message.replyTo, ...(answered && { content: answered.content }) }}
            hidesThumbnail={answered?.meta?.viewOnce === true}
            onMine={mine && !isSticker}
            onPress={handlers.onPressQuote}
          />
        )}
        <MessageContent
          shape={shape}
          message={message}
          meId={meId}
          mine={mine}
          handlers={handlers}
          {...inks}
        />
        <BubbleFooter
          message={message}
          mine={mine}
          starred={starred}
          seen={seen}
          color={inks.sub}
          placement={isSticker ? 'sticker' : !isFramed ? 'text' : message.content ? 'caption' : 'media'}
          onOpenActions={openActions}
        />
      </View>
      {message.reactions && (
        <ReactionsRow reactions={message.reactions} onPress={() => handlers.onPressReactions(message)} />
      )}
      {message.localStatus === 'failed' && (
        <Touchable hitSlop={8} onPress={() => handlers.onRetry(message)} style={styles.retry}>
          <Icon name="refresh-cw" size={13} color={BRAND.red} />
          <Text style={styles.retryText}>{strings.retry}</Text>
        </Touchable>
      )}
    </TouchedMessage>
  );
});

/**
 * Later styles win: `framed` follows `filled` and replaces its padding and its radius of 18 with 3
 * and 14. `inset` then moves a heading 8 points further in, to 11 from the edge, close to the 12
 * of a text bubble. A sticker skips `filled` and both colours, so it stands on the chat's
 * background.
 */
const styles = StyleSheet.create({
  runStart: { paddingTop: 6 },
  highlighted: { backgroundColor: 'rgba(250,190,0,0.25)' },
  bubble: { maxWidth: '82%' },
  filled: {
    paddingHorizontal: 12,
    paddingTop: 8,
    paddingBottom: 5,
    borderRadius: 18,
    boxShadow: '0 1px 2px rgba(0,0,0,0.12)',
  },
  mine: { backgroundColor: chatTheme.mine },
  theirs: { backgroundColor: chatTheme.theirs, borderWidth: 1, borderColor: chatTheme.theirsBorder },
  framed: { paddingHorizontal: 3, paddingTop: 3, paddingBottom: 3, borderRadius: 14 },
  heading: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 4, marginBottom: 2 },
  inset: { marginHorizontal: 8, marginTop: 3 },
  sender: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, textDecorationLine: 'underline', color: P.info },
  forwarded: { fontSize: 12, fontStyle: 'italic' },
  retry: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 6 },
  retryText: { fontFamily: fonts.PoppinsMedium, fontSize: 12, color: BRAND.red },
});
