/*
 * Draws one choice in the wallpaper grid: a framed tile with its picture, a label along the bottom
 * and a tick when selected. It keeps no selection of its own but reports presses to its parent.
 * The tile works out its own width, so that three fit in a row.
 */
import { type ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const COLUMNS = 3;
/**
 * The space left free at each side of the grid.
 */
const GUTTER = 16;
/**
 * Exported because the grid must use the same gap that the width is worked out with.
 */
export const TILE_GAP = 12;

interface Props {
  label: string;
  selected: boolean;
  onPress: () => void;
  children: ReactNode;
}

export function WallpaperTile({ label, selected, onPress, children }: Props) {
  // In a window 390 wide this is (390 - 32 - 24) / 3, or 111 after rounding down. Rounded up to
  // 112, three tiles and two gaps would take 360 of the 358 available, and the third would wrap.
  const width = Math.floor((useWindowDimensions().width - 2 * GUTTER - (COLUMNS - 1) * TILE_GAP) / COLUMNS);
  return (
    <Touchable
      aria-label={label}
      selected={selected}
      onPress={onPress}
      style={[styles.tile, { width, height: width * 1.5 }, selected && styles.selected]}
    >
      {children}
      {selected && (
        <View style={styles.check}>
          <Icon name="check" size={14} color={P.onRed} />
        </View>
      )}
      <Text numberOfLines={1} adjustsFontSizeToFit style={styles.label}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tile: { borderWidth: 2, borderRadius: 14, borderColor: P.line, overflow: 'hidden' },
  selected: { borderColor: P.red },
  check: { position: 'absolute', top: 8, end: 8, padding: 4, borderRadius: 11, backgroundColor: P.red },
  label: {
    position: 'absolute',
    start: 0,
    end: 0,
    bottom: 0,
    padding: 5,
    fontSize: 12,
    textAlign: 'center',
    color: P.white,
    backgroundColor: 'rgba(0,0,0,0.62)',
  },
});
