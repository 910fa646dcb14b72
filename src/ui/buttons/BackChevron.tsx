import { rtlFlip } from '@/i18n/rtlFlip';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { Touchable } from './Touchable';

// The left-to-right mark keeps Android from mirroring the glyph a second time.
const GLYPH = '\u200E‹';

interface Props {
  /** Empty for the glyph alone. */
  label?: string;
  onPress?: () => void;
}

export function BackChevron({ label, onPress = goBack }: Props) {
  const { back } = useStrings();
  const text = label ?? back;
  return (
    <Touchable accessibilityLabel={text || back} hitSlop={12} onPress={() => onPress()} style={styles.row}>
      <Text style={[styles.glyph, rtlFlip]}>{GLYPH}</Text>
      {text ? <Text style={styles.label}>{text}</Text> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    minHeight: 44,
    minWidth: 44,
  },
  glyph: { fontSize: 28, lineHeight: 34 },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 14 },
});
