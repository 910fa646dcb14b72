/*
 * Draws a one-line status label in a pill, picking box and text styles by the same `look`.
 */
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { StatusLook } from './orderStatus';

export function OrderPill({ label, look }: { label: string; look: StatusLook }) {
  return (
    <View style={[sb.pill, boxes[look]]}>
      <Text numberOfLines={1} style={[sb.pillText, texts[look]]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Must have the same keys as `texts`. `open` sets no fill, so the frame is what makes its shape
 * visible.
 */
const boxes = StyleSheet.create({
  done: { backgroundColor: P.inkBg },
  alert: { backgroundColor: P.red },
  open: { borderWidth: StyleSheet.hairlineWidth, borderColor: P.ink },
});

const texts = StyleSheet.create({
  done: { color: P.yellow },
  alert: { color: P.onRed },
  open: { color: P.ink },
});
