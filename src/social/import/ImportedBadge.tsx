/*
 * Draws a small line with a platform icon that links to a post's origin. ImportedBadge reads the
 * platform first and draws nothing when there is none it knows, so Badge can look up the icon and
 * text without a check. The split also lets Badge call its hook unconditionally.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { openWebUrl } from '@/core/openWebUrl';
import type { ImportSource } from '@/social/post/Post';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { PLATFORM_ICON, readPlatform, type SocialPlatform } from './platforms';
import { useOriginText } from './useOriginText';

const CREAM = '#F5F0E8';

interface Look {
  /** Drawn over a picture or a video. */
  dark?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Says where an imported post first appeared, and links there. */
export function ImportedBadge({ source, ...look }: Look & { source: ImportSource | undefined }) {
  const platform = readPlatform(source?.platform);
  // platform follows the spreads so that the value just read replaces the raw one in source.
  return platform ? <Badge {...source} {...look} platform={platform} /> : null;
}

function Badge({
  platform,
  url,
  originalAt,
  dark,
  style,
}: ImportSource & Look & { platform: SocialPlatform }) {
  const text = useOriginText(platform, originalAt);
  const color = dark ? CREAM : P.mute;

  return (
    <Touchable
      role="link"
      accessibilityLabel={text}
      hitSlop={10}
      disabled={!url?.startsWith('https://')}
      onPress={() => void openWebUrl(url)}
      style={[styles.row, style]}
    >
      <Icon name={PLATFORM_ICON[platform]} size={12} color={color} />
      <Text numberOfLines={1} style={[styles.text, { color }]}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 24, flexDirection: 'row', alignItems: 'center', gap: 6 },
  text: { flexShrink: 1, fontSize: 12 },
});
