/*
 * Draws the bubble with hopping dots that stands for whoever is typing. In a group it adds avatars
 * before the bubble and a caption below it; elsewhere the dots stand alone. The label is computed
 * once and serves both as the caption and as what a screen reader announces, so the two cannot
 * differ.
 */
import type { Strings } from '@/i18n/mainStrings';
import { Avatar } from '@/ui/images/Avatar';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { Typer } from './typers';
import { TypingDot } from './TypingDot';
import { typingLabel } from './typingLabel';

/**
 * Each offset doubles as its dot's key, so the values must differ. None may exceed the rest time
 * in `TypingDot`, which is shortened by it.
 */
const DOT_OFFSETS_MS = [0, 160, 320];
/**
 * Limits the pictures only. With four typers three avatars show, while the label still counts all
 * four.
 */
const MAX_AVATARS = 3;
/**
 * Only the start is given, so the bubble grows and fades into its own normal style.
 */
const APPEAR = {
  animationName: { from: { opacity: 0, transform: [{ scale: 0.85 }] } },
  animationDuration: 180,
};

interface Props {
  typers: readonly Typer[];
  /**
   * `bg` colours the avatars' borders, which sets overlapping pictures apart from each other.
   */
  theme: { bg: string; mute: string; theirsBorder: string };
  strings: Strings;
  isGroup: boolean;
}

export function TypingBubble({ typers, theme, strings, isGroup }: Props) {
  const label = typingLabel(typers, strings, isGroup);
  return (
    <AnimatedView accessible role="status" aria-label={label} style={[styles.indicator, APPEAR]}>
      <View style={styles.line}>
        {isGroup &&
          typers
            .slice(0, MAX_AVATARS)
            .map(({ userId, avatarUrl }, index) => (
              <Avatar
                key={userId}
                uri={avatarUrl}
                size={28}
                style={[styles.avatar, index > 0 && styles.overlapping, { borderColor: theme.bg }]}
              />
            ))}
        <View style={[styles.bubble, isGroup && styles.afterAvatars, { borderColor: theme.theirsBorder }]}>
          {DOT_OFFSETS_MS.map((offsetMs) => (
            <TypingDot key={offsetMs} offsetMs={offsetMs} color={theme.mute} />
          ))}
        </View>
      </View>
      {isGroup && label !== '' && (
        <Typography variant="caption" numberOfLines={1} style={{ color: theme.mute }}>
          {label}
        </Typography>
      )}
    </AnimatedView>
  );
}

/**
 * The negative margin slides each avatar after the first over the one before it. The bubble's
 * larger top padding gives the dots room to hop.
 */
const styles = StyleSheet.create({
  indicator: { alignSelf: 'flex-start', gap: 2, marginHorizontal: 10, marginVertical: 4 },
  line: { flexDirection: 'row', alignItems: 'flex-end' },
  avatar: { borderWidth: 2 },
  overlapping: { marginStart: -10 },
  afterAvatars: { marginStart: 6 },
  bubble: {
    flexDirection: 'row',
    gap: 5,
    paddingHorizontal: 14,
    paddingTop: 16,
    paddingBottom: 12,
    borderRadius: 18,
    borderWidth: 1,
    backgroundColor: P.surfaceAlt,
  },
});
