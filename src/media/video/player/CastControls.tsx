/*
 * Centres a cast button in a row at least 44 wide. The row itself takes no touches, so a tap
 * beside the button reaches whatever lies beneath.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { CastButton } from '@/platform/cast/CastButton';
import { StyleSheet, View } from '@/ui/primitives';

interface Props {
  tint?: string;
  size?: number;
  style?: StyleProp<ViewStyle>;
}

export function CastControls({ tint = '#FFFFFF', size = 30, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <CastButton label="Chromecast" testID="cast-button" size={size} tint={tint} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    minWidth: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
