/*
 * Shows a reply to a story: a caption, the story's picture and the reply's text. The story counts
 * as gone when it has no picture or when the reply is a day old; a veil with a notice then covers
 * the frame. A minute clock has this judged again while the chat stays open.
 */
import dayjs from 'dayjs';

import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { serverNow } from '@/core/http/serverClock';
import { usePack } from '@/i18n/usePack';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { MessageText } from './TextContent';

/**
 * Compared with whole hours, as `diff` cuts off fractions: after 23 h 59 min it gives 23 and the
 * story still shows.
 */
const STORY_LIFE_HOURS = 24;

export function StoryReply(props: ContentProps) {
  const { message, sub } = props;
  const strings = usePack(bubbleStrings);
  // `minuteClock` prompts the new look, but the time compared is the one that `serverNow` returns.
  const now = useStore(minuteClock, serverNow);
  // The story is older than the reply, so by then it has surely ended.
  const isGone = !message.fileThumb || dayjs(now).diff(message.createdAt, 'hour') >= STORY_LIFE_HOURS;

  return (
    <>
      <Text style={[styles.caption, { color: sub }]}>{strings.storyReply}</Text>
      <View style={styles.story}>
        <UIImage source={{ uri: message.fileThumb }} standIn="picture" style={StyleSheet.absoluteFill} />
        {message.meta?.storyIsVideo && !isGone && <PlayBadge size={28} />}
        {isGone && (
          <View style={[StyleSheet.absoluteFill, styles.gone]}>
            <Text style={[styles.caption, styles.notice]}>{strings.storyGone}</Text>
          </View>
        )}
      </View>
      <MessageText {...props} />
    </>
  );
}

/**
 * `story` centres its children because `PlayBadge` is absolute without offsets and takes its place
 * from the parent's alignment.
 */
const styles = StyleSheet.create({
  caption: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 10,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
  },
  story: {
    width: 128,
    height: 214,
    marginVertical: 6,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
  },
  gone: { justifyContent: 'center', padding: 8, backgroundColor: 'rgba(11,11,11,0.6)' },
  notice: { textAlign: 'center', color: P.white },
});
