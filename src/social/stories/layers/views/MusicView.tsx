/*
 * Draws a music sticker in one of three looks: a card with the cover, a glass pill with a small
 * disc, or bare words. All of them are a single tap area that calls `onOpen`, and they share the
 * same title and its fallback.
 */
import { usePack } from '@/i18n/usePack';
import { MusicCover } from '@/media/music/MusicCover';
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { stickerStrings } from '@/social/stories/stickers/stickerStrings';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { look } from './look';
import { StickerTap } from './StickerTap';

export function MusicView({ layer: { music, style }, live }: LayerViewProps<'music'>) {
  const strings = usePack(stickerStrings);
  // `||` also replaces an empty title.
  const title = music.title || strings.seUntitledSound;

  // The card is the only look that shows the cover, which it finds by `trackId`. Without an artist
  // the second line is left out.
  if (style === 'card') {
    return (
      <StickerTap onPress={live?.onOpen} style={[look.song, { backgroundColor: PAINT.white }]}>
        <MusicCover id={music.trackId} size={52} borderColor={PAINT.ink} />
        <View style={look.songColumn}>
          <Text numberOfLines={1} style={[look.songTitle, styles.ink]}>
            {title}
          </Text>
          {music.artist ? (
            <Text numberOfLines={1} style={[look.songArtist, styles.ink]}>
              {music.artist}
            </Text>
          ) : null}
        </View>
      </StickerTap>
    );
  }

  // Every style but 'card' and 'text' gets the disc, and so does a layer without one.
  const isBare = style === 'text';
  // A `false` in a style array is ignored, so bare words simply lose the glass. The dot between
  // title and artist appears only when there is an artist.
  return (
    <StickerTap onPress={live?.onOpen} style={[styles.line, !isBare && styles.onGlass]}>
      {!isBare && (
        <View style={styles.disc}>
          <View style={styles.hole} />
        </View>
      )}
      <Text numberOfLines={1} style={[look.songTitle, styles.words, look.shadow]}>
        ♫ {music.artist ? `${title} · ${music.artist}` : title}
      </Text>
    </StickerTap>
  );
}

/**
 * A radius of 22 is half the minimum height of 44, which rounds the ends of the glass fully.
 */
const styles = StyleSheet.create({
  ink: { color: PAINT.ink },
  line: {
    maxWidth: 320,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 8,
  },
  onGlass: { paddingEnd: 16, borderRadius: 22, backgroundColor: PAINT.glass },
  words: { flexShrink: 1, color: PAINT.white },
  disc: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 15,
    backgroundColor: PAINT.yellow,
  },
  hole: { width: 9, height: 9, borderRadius: 5, backgroundColor: PAINT.ink },
});
