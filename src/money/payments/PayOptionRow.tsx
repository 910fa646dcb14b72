/*
 * Draws one way to pay as a bordered list row with a badge, a title and a hint. It holds no state:
 * the host sets `busy` while it works on a press, and the row then swaps its chevron for a spinner
 * and takes no further press.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Hosts size their own badges by this, and halve it for the radius of a round one.
 */
export const PAY_BADGE_SIZE = 40;

interface Props {
  badge: ReactNode;
  title: string;
  hint: string;
  busy?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /**
   * Comes after the row's own style, so it can override the border or the padding.
   */
  style?: StyleProp<ViewStyle>;
}

/** One way to pay, offered beside the others. */
export function PayOptionRow({ badge, title, hint, busy, disabled, onPress, style }: Props) {
  return (
    <ListRow
      leading={badge}
      title={title}
      subtitle={hint}
      subtitleLines={0}
      accessibilityLabel={title}
      chevron={!busy}
      trailing={busy && <ActivityIndicator aria-hidden color={P.ink} />}
      disabled={disabled || busy}
      onPress={onPress}
      titleStyle={styles.title}
      style={[styles.row, style]}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    paddingHorizontal: 10,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  title: { fontFamily: fonts.Anton, fontSize: 16, letterSpacing: 0.4, textTransform: 'uppercase' },
});
