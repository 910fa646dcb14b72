import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet } from '@/ui/primitives';

interface Props {
  onPress?: () => void;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function BrandBackButton({ onPress = goBack, color, style }: Props) {
  const strings = useStrings();
  return (
    <IconButton
      icon="chevron-left"
      label={strings.back}
      size={24}
      color={color}
      staysOpen
      onPress={() => onPress()}
      style={[styles.button, style]}
    />
  );
}

const styles = StyleSheet.create({
  // The target is wider than the glyph, which must still line up with the screen's gutter.
  button: { marginHorizontal: -10 },
});
