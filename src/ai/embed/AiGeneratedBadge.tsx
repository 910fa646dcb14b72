/*
 * Draws a small pill with an icon and a translated label, which a screen reader reads as one
 * element.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { ui } from '@/ai/kit/ui';
import { useStrings } from '@/i18n/useStrings';
import { Icon } from '@/ui/icons/Icon';
import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * Fixed in both themes, because the background of the dark badge does not follow the theme either.
 */
const INK_OVER_MEDIA = '#F5F0E8';

interface Props {
  /** For use over pictures and video. */
  dark?: boolean;
  /**
   * Comes last, so it overrides the badge's own look.
   */
  style?: StyleProp<ViewStyle>;
}

/** Marks a post that the AI video service made. */
export function AiGeneratedBadge({ dark, style }: Props) {
  const { aivBadge } = useStrings();
  const color = dark ? INK_OVER_MEDIA : P.ink;
  return (
    <View accessible accessibilityLabel={aivBadge} style={[dark ? ui.badgeDark : ui.badge, style]}>
      <Icon name="cpu" size={11} color={color} />
      <Text numberOfLines={1} style={[ui.badgeText, { color }]}>
        {aivBadge}
      </Text>
    </View>
  );
}
