/*
 * Draws a still map by laying square tile pictures side by side in a frame that clips what sticks
 * out. The place, size and zoom go to `tilesAround`, which answers with an address and an offset
 * for each tile. The pin and the credit line are laid over the pictures afterwards, so they stay
 * on top. Nothing is kept between renders.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon } from '@/ui/icons/Icon';
import { CachedImage } from '@/ui/images/CachedImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { tileHeaders } from './tileHeaders';
import { type MapFrame, TILE, tilesAround } from './tilesAround';

/**
 * Width and height of the pin's round head. Half of it is taken off the middle to centre the pin:
 * in a frame 240 wide, `left` is 120 - 14 = 106.
 */
const PIN = 28;

interface Props extends Omit<MapFrame, 'zoom'> {
  zoom?: number;
  pin?: string;
  style?: StyleProp<ViewStyle>;
}

/** A still map with a pin in its middle. Touches go to what is around it. */
export function StaticMap({ lat, lng, width, height, zoom = 16, pin = P.red, style }: Props) {
  // `place` carries the `left` and `top` of a tile. The key holds the column before it is wrapped
  // round the world, so a tile that appears twice in a wide frame still has two keys. Without
  // finite coordinates there are no tiles, and the pin stands on the plain background.
  return (
    <View style={[styles.frame, { width, height }, style]} pointerEvents="none" aria-hidden>
      {tilesAround({ lat, lng, width, height, zoom }).map(({ key, uri, ...place }) => (
        <CachedImage
          key={key}
          source={{ uri, headers: tileHeaders }}
          cachePolicy="memory-disk"
          style={[styles.tile, place]}
        />
      ))}
      <View style={[styles.pin, { left: width / 2 - PIN / 2, top: height / 2 - 30 }]}>
        <View style={[styles.head, { backgroundColor: pin }]}>
          <Icon name="map-pin" size={14} color={P.white} />
        </View>
        <View style={[styles.tip, { borderTopColor: pin }]} />
      </View>
      <Text style={styles.credit}>© OpenStreetMap</Text>
    </View>
  );
}

// A map and its places are the same in every language, so they are laid out from the left.
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: '#E8E2D7', direction: 'ltr' },
  tile: { position: 'absolute', width: TILE, height: TILE },
  pin: { position: 'absolute', width: PIN, alignItems: 'center' },
  head: {
    width: PIN,
    height: PIN,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.black,
    borderRadius: PIN / 2,
  },
  tip: {
    marginTop: -1,
    borderTopWidth: 7,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  credit: {
    position: 'absolute',
    right: 3,
    bottom: 2,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 8,
    color: P.black,
    backgroundColor: 'rgba(255, 255, 254, 0.8)',
  },
});
