/*
 * Centres a large spinner, labelled for screen readers, in the room its parent gives it.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';

/**
 * Without a `color` the prop is left out altogether, so the spinner keeps its own default.
 */
export function LoadingState({ color, style }: { color?: string; style?: StyleProp<ViewStyle> }) {
  const strings = useStrings();
  return (
    <View style={[styles.state, style]}>
      <ActivityIndicator accessibilityLabel={strings.loading} size="large" {...(color ? { color } : null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 40 },
});
