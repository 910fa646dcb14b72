/*
 * Draws a scrolling row of previews in two layers that must line up. One Skia canvas lies behind
 * and holds all the drawings, while a row of touchables in front of it carries the selection
 * frames, the labels and the presses. Both layers take their spacing from `PITCH`, so a change to
 * the width of one has to reach the other.
 */
import { Canvas, Group, rect, rrect } from '@shopify/react-native-skia';
import type { ReactNode } from 'react';

import { direction } from '@/platform/direction';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChipRow } from '@/ui/list/ChipRow';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

export const THUMB_SIZE = 64;
/**
 * Each thumb sits in a slot of 76, with 6 free on either side: the drawing at index 1 starts at 76
 * + 6 = 82.
 */
const PITCH = THUMB_SIZE + 12;

export interface Thumb {
  key: string;
  label: string;
  selected: boolean;
  /** Skia elements that fill `THUMB_SIZE` each way. */
  drawing: ReactNode;
  onPress: () => void;
}

/** Labelled previews side by side. They share one canvas, because every canvas costs a GPU surface. */
export function ThumbStrip({ thumbs, radius }: { thumbs: Thumb[]; radius: number }) {
  const shape = rrect(rect(0, 0, THUMB_SIZE, THUMB_SIZE), radius, radius);
  // Right-to-left layout mirrors the touchables but not the canvas, whose x runs from the left. Of
  // three thumbs the first then stands at the far right, so it must be drawn at index 2. The copy
  // is needed because `reverse` changes the array it is called on, and that belongs to the caller.
  const leftToRight = direction.isRTL ? [...thumbs].reverse() : thumbs;

  return (
    <ChipRow>
      <View style={styles.row}>
        <View style={styles.drawings}>
          <Canvas style={{ width: thumbs.length * PITCH, height: THUMB_SIZE }}>
            {leftToRight.map(({ key, drawing }, index) => (
              <Group key={key} transform={[{ translateX: index * PITCH + (PITCH - THUMB_SIZE) / 2 }]}>
                <Group clip={shape}>{drawing}</Group>
              </Group>
            ))}
          </Canvas>
        </View>
        {thumbs.map(({ key, label, selected, onPress }) => (
          <Touchable key={key} selected={selected} onPress={onPress} style={styles.thumb}>
            <View style={[styles.frame, selected && styles.chosenFrame, { borderRadius: radius }]} />
            <Text numberOfLines={1} style={[styles.label, selected && styles.chosenLabel]}>
              {label}
            </Text>
          </Touchable>
        ))}
      </View>
    </ChipRow>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  drawings: { position: 'absolute', top: 0, pointerEvents: 'none' },
  thumb: { width: PITCH, alignItems: 'center', gap: 4 },
  frame: { width: THUMB_SIZE, height: THUMB_SIZE },
  chosenFrame: { borderWidth: 3, borderColor: P.yellow },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 10.5, color: P.white },
  chosenLabel: { color: P.yellow },
});
