/*
 * Draws one attachment in a frame whose shape is settled before the file arrives. Until the copy
 * has a uri, the frame is a button with the size or a spinner; after that the video player or the
 * image takes its place. The loading state lives in the copies object, which both the effect and
 * the tap ask to load, and the component follows it through the store.
 */
import { clamp } from 'es-toolkit';
import { useEffect } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import type { HiddenGroupMedia } from '@/news/groups/store/HiddenGroup';
import { VideoPlayer } from '@/platform/video/VideoPlayer';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { ActivityIndicator, Image, StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { fmtSize } from './fmtSize';
import { groupChatText } from './groupChatStrings';
import { MAX_AUTOMATIC_BYTES, type MediaCopies } from './mediaCopies';

// Its sender says how it is shaped, and could fill the chat with a single message.
const MIN_RATIO = 9 / 16;
const MAX_RATIO = 4;

/** A small photo loads by itself. Anything larger waits for a tap. */
export function MediaView({ media, copies }: { media: HiddenGroupMedia; copies: MediaCopies }) {
  const strings = usePack(groupChatText);
  const { status, uri } = useStore(copies.copyOf(media));
  const { kind, size = 0, w, h, thumb } = media;
  // A missing size counts as 0, so an image that states none also loads by itself.
  const isAutomatic = kind === 'image' && size <= MAX_AUTOMATIC_BYTES;
  // A 4000 by 500 picture has ratio 8 and is held to 4; one of 900 by 1800 has 0.5 and is raised
  // to 0.5625. Missing or zero sides give 4 / 3, which also avoids dividing by zero.
  const frame = [styles.frame, { aspectRatio: w && h ? clamp(w / h, MIN_RATIO, MAX_RATIO) : 4 / 3 }];

  useEffect(() => {
    // The limit is passed on because the file itself may exceed the stated size. Running again is
    // harmless while loading or ready, since load then returns at once.
    if (isAutomatic) void copies.load(media, MAX_AUTOMATIC_BYTES);
  }, [isAutomatic, copies, media]);

  if (uri)
    return kind === 'video' ? (
      <VideoPlayer uri={uri} controls paused contentFit="contain" style={frame} />
    ) : (
      <UIImage
        source={{ uri }}
        uncached
        standIn="picture"
        contentFit="contain"
        label={strings.attachment}
        style={frame}
      />
    );
  return (
    <Touchable
      accessibilityLabel={`${strings.download} ${fmtSize(size)}`}
      aria-busy={status === 'loading'}
      onPress={() => void copies.load(media)}
      style={frame}
    >
      {thumb ? <Image source={{ uri: thumb }} style={StyleSheet.absoluteFill} /> : null}
      {status === 'loading' ? (
        <ActivityIndicator aria-hidden color={P.white} />
      ) : (
        <>
          <Typography variant="strong" color="white">
            {kind === 'video' ? '▶ ' : ''}
            {fmtSize(size)}
          </Typography>
          <Typography variant="caption" color="white">
            {strings.loadMedia}
          </Typography>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  frame: {
    width: 260,
    maxWidth: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: P.black,
  },
});
