/*
 * Draws a viewer's picture, or their initial, inside a black ring.
 */
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { LiveViewerInfo } from './LiveViewerInfo';

const RING = 2;

/**
 * The size includes the ring: at 44 the image is 44 - 2 × 2 = 40 wide. The username stands in for
 * an empty name.
 */
export function ViewerAvatar({ viewer, size = 44 }: { viewer: LiveViewerInfo; size?: number }) {
  const { name, username, avatarUrl } = viewer;
  return (
    <View style={[styles.ring, { borderRadius: size / 2 }]}>
      <InitialAvatar uri={avatarUrl} name={name || username} size={size - 2 * RING} />
    </View>
  );
}

const styles = StyleSheet.create({ ring: { borderWidth: RING, borderColor: P.black } });
