/*
 * Draws a chevron with an optional text beside it, which leaves the page through `goBack` unless
 * the caller passes another `onPress`.
 */
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Touchable } from './Touchable';

interface Props {
  /** Empty for the glyph alone. */
  label?: string;
  onPress?: () => void;
}

export function BackChevron({ label, onPress = goBack }: Props) {
  const { back } = useStrings();
  // `??` lets an empty label through: without a label the translated word is shown, while '' shows
  // the glyph alone and the accessibility label falls back to that word through `||`.
  const text = label ?? back;
  return (
    <Touchable
      staysOpen
      accessibilityLabel={text || back}
      hitSlop={12}
      onPress={() => onPress()}
      style={styles.row}
    >
      <Icon name="chevron-left" size={24} color={P.ink} />
      {text ? <Text style={styles.label}>{text}</Text> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 2,
    minHeight: 44,
    minWidth: 44,
  },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 14 },
});
