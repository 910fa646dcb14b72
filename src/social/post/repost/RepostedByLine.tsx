/*
 * Draws a one-line credit with the repost icon above or over a post, which can be pressed only
 * when it is given `onPress`.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { cardStyles, GUTTER } from '@/social/post/card/cardStyles';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { repostStrings } from './repostStrings';

interface Props {
  username: string | undefined;
  variant?: 'by' | 'from';
  /** It lies over media. */
  dark?: boolean;
  onPress?: () => void;
}

export function RepostedByLine({ username, variant = 'by', dark, onPress }: Props) {
  const strings = usePack(repostStrings);
  // A missing or empty name draws nothing, so callers need not check it. The hook stays above this
  // return, as React needs the same hooks to run on each render.
  if (!username) return null;

  const color = dark ? 'white' : 'mute';
  return (
    <Touchable role="link" disabled={!onPress} hitSlop={8} onPress={onPress} style={styles.line}>
      <Icon name="repeat" size={14} color={P[color]} />
      <Typography variant="caption" color={color} numberOfLines={1} style={cardStyles.shrinks}>
        {fill(variant === 'from' ? strings.repostedFrom : strings.repostedBy, { user: username })}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: GUTTER, paddingVertical: 6 },
});
