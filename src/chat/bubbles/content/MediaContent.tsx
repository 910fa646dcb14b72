/*
 * Shows a photo or a video with its caption. `thumbnailOf` picks the picture for both; a photo
 * then sizes itself in `ChatImage`, while a video gets a fixed square. The upload veil or the play
 * badge lies on top, and a press hands the whole message to `onOpenMedia`.
 */
import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { MEDIA_WIDTH, thumbnailOf } from '@/chat/bubbles/bubbleRules';
import { PlayBadge } from '@/chat/bubbles/PlayBadge';
import { kindOf } from '@/chat/core/ChatMessage';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ChatImage } from './ChatImage';
import { MessageText } from './TextContent';

export function MediaContent(props: ContentProps) {
  const { message, handlers } = props;
  const strings = useStrings();
  const isVideo = kindOf(message) === 'VIDEO';
  // Only 'sending' counts; another local status shows no veil.
  const isUploading = message.localStatus === 'sending';
  // May be undefined, for instance for a video without `fileThumb`, so both branches below have to
  // cope with that.
  const picture = thumbnailOf(message);

  // Badge and veil exclude each other, as both sit in the middle. Progress that is not yet known
  // reads "0%". The caption stands outside the touchable, so pressing it does not open the media.
  return (
    <>
      <Touchable
        aria-label={isVideo ? strings.chatVideo : strings.chatPhoto}
        pressedOpacity={0.9}
        onPress={() => handlers.onOpenMedia(message)}
        style={styles.media}
      >
        {isVideo ? (
          <UIImage
            source={{ uri: picture }}
            hideImageDefault
            style={styles.video}
            styleEmptyImage={styles.video}
          />
        ) : (
          <ChatImage uri={picture} />
        )}
        {isVideo && !isUploading && <PlayBadge size={52} />}
        {isUploading && (
          <View style={[StyleSheet.absoluteFill, styles.uploading]}>
            <ActivityIndicator aria-hidden color={P.white} />
            <Text style={styles.progress}>{`${Math.round((message.uploadProgress ?? 0) * 100)}%`}</Text>
          </View>
        )}
      </Touchable>
      {message.content ? (
        <View style={styles.caption}>
          <MessageText {...props} />
        </View>
      ) : null}
    </>
  );
}

/**
 * `overflow: 'hidden'` clips the square-cornered veil to the rounded corners.
 */
const styles = StyleSheet.create({
  media: {
    width: MEDIA_WIDTH,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    overflow: 'hidden',
  },
  video: { width: MEDIA_WIDTH, maxWidth: '100%', height: MEDIA_WIDTH, backgroundColor: '#111' },
  uploading: { alignItems: 'center', justifyContent: 'center', gap: 6, backgroundColor: 'rgba(0,0,0,0.35)' },
  progress: { fontSize: 13, color: P.white },
  caption: { width: MEDIA_WIDTH, maxWidth: '100%', paddingHorizontal: 8, paddingTop: 6 },
});
