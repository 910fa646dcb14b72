/*
 * Draws a gift card's picture in a bordered frame, or the caller's fallback when there is no
 * picture or it would not load. Failures are kept in a store shared by all covers, so one failed
 * address switches every cover that uses it to its fallback. When the line returns the store is
 * emptied, and the covers try their pictures again.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { createStore } from '@/lib/createStore';
import { line } from '@/lib/line';
import { useStore } from '@/lib/useStore';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { hardShadow } from '@/ui/theme/shadows';

/** The width of a payment card for its height. */
export const COVER_RATIO = 100 / 63;

const DEFAULT_RADIUS = 14;
/**
 * A cover 200 wide gets a radius of 12. Without a width, `DEFAULT_RADIUS` applies.
 */
const RADIUS_PER_WIDTH = 0.06;

/** Pictures that would not load. None is asked for twice before the line is back. */
const failedPictures = createStore<readonly string[]>([]);
line.onReturn(() => failedPictures.set([]));

interface Props {
  uri?: string;
  width?: number;
  radius?: number;
  border?: number;
  /** How far the hard shadow falls. */
  shadow?: number;
  style?: StyleProp<ViewStyle>;
  /** Drawn where there is no picture. */
  fallback?: ReactNode;
  accessibilityLabel?: string;
}

export function GiftCardCover({
  uri,
  width,
  radius = width ? Math.round(width * RADIUS_PER_WIDTH) : DEFAULT_RADIUS,
  border = 2,
  shadow = 3,
  style,
  fallback = null,
  accessibilityLabel = 'Corvanta gift card',
}: Props) {
  const hasFailed = useStore(failedPictures, (uris) => uri !== undefined && uris.includes(uri));
  // The fallback is returned without the frame, so it has to bring its own size, border and
  // corners.
  if (!uri || hasFailed) return fallback;
  // The picture's corners lie inside the border: a radius of 14 with a border of 2 leaves 12. The
  // lower limit of 0 prevents a negative radius when the border is the wider.
  return (
    <View
      style={[
        styles.frame,
        { width, borderRadius: radius, borderWidth: border },
        shadow > 0 && hardShadow(shadow),
        style,
      ]}
    >
      <Image
        source={{ uri }}
        resizeMode="cover"
        accessibilityLabel={accessibilityLabel}
        onError={() => failedPictures.update((uris) => [...uris, uri])}
        style={[styles.picture, { borderRadius: Math.max(0, radius - border) }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { borderColor: P.edge, backgroundColor: P.edge },
  picture: { width: '100%', aspectRatio: COVER_RATIO },
});
