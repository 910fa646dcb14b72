/*
 * Draws the round button for changing between buying and selling, showing the mode it leads to and
 * not the current one: with `isSeller` true it has the bag icon and the `toBuyer` label. It
 * changes no mode itself; that is left to `onPress`.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { buyerStrings } from './buyerStrings';

/**
 * `label` is a key into the strings, so `as const` is needed to keep it a literal type and not
 * just any string.
 */
const TO_BUYER = { label: 'toBuyer', icon: 'bag-handle-outline', size: 23 } as const;
const TO_SELLER = { label: 'toSeller', icon: 'storefront-outline', size: 20 } as const;

export function ModeSwitch({
  isSeller,
  onPress,
  style,
}: {
  isSeller: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}) {
  const strings = usePack(buyerStrings);
  const { label, icon, size } = isSeller ? TO_BUYER : TO_SELLER;
  return (
    <Touchable
      accessibilityLabel={strings[label]}
      hitSlop={8}
      onPress={() => onPress()}
      style={[styles.button, style]}
    >
      <Icon type="Ionicons" name={icon} size={size} color={P.ink} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    width: 38,
    height: 38,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 19,
  },
});
