/*
 * Draws a song as a card with its cover, name, artists and a service badge. A press calls
 * live.onOpen; without it the card lets touches through.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { Image, StyleSheet, Text, View } from '@/ui/primitives';

import { look } from './look';
import { StickerTap } from './StickerTap';

/**
 * Also lies behind the cover, so a square of this colour holds its place while there is no picture
 * to draw.
 */
const SERVICE_GREEN = '#1DB954';

export function SpotifyView({ layer: { track, style }, live }: LayerViewProps<'spotify'>) {
  // Only 'light' gives ink words on white; any other style, or none, gives white words on ink.
  // Both colours are set inline below because the shared song styles carry none.
  const [backgroundColor, color] = style === 'light' ? [PAINT.white, PAINT.ink] : [PAINT.ink, PAINT.white];
  return (
    <StickerTap onPress={live?.onOpen} style={[look.song, { backgroundColor }]}>
      <Image source={{ uri: track.image }} alt="" style={styles.cover} />
      <View style={look.songColumn}>
        <Text numberOfLines={1} style={[look.songTitle, { color }]}>
          {track.name}
        </Text>
        <Text numberOfLines={1} style={[look.songArtist, { color }]}>
          {track.artists}
        </Text>
        <View style={styles.badge}>
          <View style={styles.dot} />
          <Text style={[styles.service, { color }]}>Spotify</Text>
        </View>
      </View>
    </StickerTap>
  );
}

const styles = StyleSheet.create({
  cover: { width: 60, height: 60, borderRadius: 8, backgroundColor: SERVICE_GREEN },
  badge: { flexDirection: 'row', alignItems: 'center', gap: 5, marginTop: 2 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: SERVICE_GREEN },
  service: { fontSize: 11 },
});
