/*
 * Draws a one-line rounded label with an optional icon in the colour of its words. StickerTap
 * makes it a button when onPress is given, and otherwise lets touches through.
 */
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { StickerTap } from './StickerTap';

interface Props {
  icon?: IconName;
  text: string;
  bg: string;
  fg: string;
  border?: string;
  onPress?: () => void;
}

/**
 * The edge is drawn even without a border colour and then takes the background's, so a pill
 * measures the same with or without one.
 */
export function Pill({ icon, text, bg, fg, border = bg, onPress }: Props) {
  return (
    <StickerTap
      label={text}
      onPress={onPress}
      style={[styles.pill, { backgroundColor: bg, borderColor: border }]}
    >
      {icon && <Icon name={icon} size={18} color={fg} />}
      <Text numberOfLines={1} style={[styles.text, { color: fg }]}>
        {text}
      </Text>
    </StickerTap>
  );
}

const styles = StyleSheet.create({
  pill: {
    maxWidth: 320,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 16,
    borderWidth: 1.5,
    borderRadius: 22,
  },
  text: { flexShrink: 1, fontFamily: fonts.PoppinsBold, fontSize: 18 },
});
