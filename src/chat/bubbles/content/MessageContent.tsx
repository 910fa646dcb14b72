/*
 * Chooses how a message's content is drawn by looking up its shape in a table of components. The
 * caller works out the shape, and each entry receives the same `ContentProps`. Components that
 * need other props are wrapped here by small adapters, which pick the fields out of the message. A
 * shape without an entry is drawn as text.
 */
import type { ComponentType } from 'react';

import { MeetingCard } from '@/calls/embed/MeetingCard';
import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { PollCard } from '@/chat/bubbles/poll/PollCard';
import { ViewOnceBubble } from '@/chat/bubbles/viewOnce/ViewOnceBubble';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { AudioMessage } from '@/components/voice/AudioMessage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { LiveLocationCard } from '@/maps/liveLocation/LiveLocationCard';
import { LocationCard } from '@/maps/places/LocationCard';
import { StoreCard } from '@/maps/places/StoreCard';
import { mediaAddressOf } from '@/media/viewer/ViewerItem';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text } from '@/ui/primitives';

import { CallRecord } from './CallRecord';
import { DocumentRow } from './DocumentRow';
import { MediaContent } from './MediaContent';
import { SharedPostCard } from './SharedPostCard';
import { StoryReply } from './StoryReply';
import { TextContent } from './TextContent';

/**
 * Ignores the message altogether, so content that is still attached to it is not shown.
 */
function Deleted({ sub }: ContentProps) {
  return <Text style={[styles.deleted, { color: sub }]}>{usePack(bubbleStrings).deleted}</Text>;
}

function Sticker({ message }: ContentProps) {
  return (
    <UIImage
      source={{ uri: message.file }}
      label={useStrings().chatSticker}
      contentFit="contain"
      standIn="picture"
      style={styles.sticker}
    />
  );
}

/**
 * A shared post travels in the ordinary fields: `file` holds its link, `fileThumb` its picture and
 * `content` its text.
 */
function SharedPost({ message }: ContentProps) {
  const label = useStrings().sharedPostLabel;
  const openLabel = usePack(bubbleStrings).sharedPostOpen;
  return (
    <SharedPostCard
      postLink={message.file}
      thumb={message.fileThumb}
      message={message.content}
      label={label}
      openLabel={openLabel}
    />
  );
}

/** Passed on, it tells neither where its sender is nor where anybody is now. */
function locationOf({ meta }: ChatMessage) {
  // Spreads into a new object, so the message itself stays unchanged. A position that was not
  // forwarded is returned as it is, and a message without one gives undefined.
  return meta?.location && meta.forwardedFromId ? { ...meta.location, current: false } : meta?.location;
}

/**
 * The entries are created once, at module level. Built inside `MessageContent`, the inline ones
 * would be new component types on each render, and React would remount them and lose their state.
 */
const CONTENT: Record<string, ComponentType<ContentProps>> = {
  DELETED: Deleted,
  IMAGE: MediaContent,
  VIDEO: MediaContent,
  STICKER: Sticker,
  POST: SharedPost,
  CALL: CallRecord,
  STORY_REPLY: StoryReply,
  PDF: DocumentRow,
  DOC: DocumentRow,
  POLL: PollCard,
  VIEW_ONCE: ViewOnceBubble,
  GIF: ({ message }) => (
    <UIImage source={{ uri: message.file }} label="GIF" standIn="picture" style={styles.gif} />
  ),
  // Any `localStatus` makes the recording pending, not just 'sending'. Only one's own messages dim
  // the unplayed part.
  AUDIO: ({ message, mine, fg, sub }) => (
    <AudioMessage
      id={message.id}
      uri={mediaAddressOf(message)}
      durationMs={message.meta?.durationMs}
      waveform={message.meta?.waveform}
      tint={fg}
      mute={sub}
      dimsUnplayed={mine}
      pending={Boolean(message.localStatus)}
    />
  ),
  // An empty `createdAt` gives an empty time instead of being passed to the date parser.
  MEETING: ({ message, fg, sub }) => (
    <MeetingCard
      meta={message.meta}
      title={message.content ?? ''}
      timeText={message.createdAt ? localDate(message.createdAt).format('HH:mm') : ''}
      fg={fg}
      sub={sub}
    />
  ),
  LOCATION: ({ message, fg, sub }) => <LocationCard loc={locationOf(message)} fg={fg} sub={sub} />,
  STORE: ({ message, fg, sub }) => <StoreCard store={message.meta?.store} fg={fg} sub={sub} />,
  LIVE_LOCATION: ({ message, meId, fg, sub }) => (
    <LiveLocationCard message={message} meId={meId} fg={fg} sub={sub} />
  ),
};

/**
 * `shape` is taken out here, so the chosen component does not receive it. A new kind needs its own
 * entry in `CONTENT`, or it falls through to `TextContent`.
 */
export function MessageContent({ shape, ...props }: ContentProps & { shape: string }) {
  const Content = CONTENT[shape] ?? TextContent;
  return <Content {...props} />;
}

const styles = StyleSheet.create({
  deleted: { fontSize: 14, fontStyle: 'italic' },
  sticker: { width: 150, height: 150, borderRadius: 14 },
  gif: { width: 220, height: 180, borderRadius: 11 },
});
