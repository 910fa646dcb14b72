/*
 * Draws a strip that is one button, with an icon, a single line of text and a chevron. The text is
 * also the accessible label, so it can be read out in full where the screen cuts it short. The
 * caller's style comes last and wins over the bar's own.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';

interface Props {
  icon: IconSource;
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export function RoomBar({ icon, text, onPress, style }: Props) {
  return (
    <Touchable aria-label={text} onPress={onPress} style={[styles.bar, style]}>
      <Icon {...toGlyph(icon)} size={16} color={BRAND.red} />
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <Icon name="chevron-right" size={16} color={chatTheme.mute} />
    </Touchable>
  );
}

/**
 * The text takes all the free width, which keeps the chevron at the far end.
 */
const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: chatTheme.theirsBorder,
    backgroundColor: chatTheme.composer,
  },
  text: { flex: 1, fontSize: 13, color: chatTheme.text },
});
