/*
 * Draws a round icon button pinned to the lower end corner of its parent, which blocks presses and
 * shows a spinner while loading.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  label: string;
  /** A pencil unless given. */
  icon?: IconName;
  isLoading: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The button in the corner of a picture. */
export function EditBadge({ label, icon = 'edit-2', isLoading, onPress, style }: Props) {
  // The press event is not handed on, so callers can pass functions that take other arguments. The
  // spinner is hidden from screen readers because aria-busy already announces the wait.
  return (
    <Touchable
      accessibilityLabel={label}
      aria-busy={isLoading}
      disabled={isLoading}
      hitSlop={6}
      onPress={() => onPress?.()}
      style={[styles.badge, style]}
    >
      {isLoading ? <ActivityIndicator aria-hidden color={P.ink} /> : <Icon name={icon} size={14} />}
    </Touchable>
  );
}

/**
 * A radius of 17 is half of 34, which makes a circle; the hitSlop of 6 widens the touch area to
 * 46.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    width: 34,
    height: 34,
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 17,
    backgroundColor: P.bg,
  },
});
