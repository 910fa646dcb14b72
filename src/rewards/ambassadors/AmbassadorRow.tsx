/*
 * Draws one line of the leaderboard: the place, an avatar, the name with an optional master mark,
 * and the count. The same row serves the list and the member's own standing, where `isOwn` makes
 * it larger, gives it a thicker border and turns off the colour of the leading places. The row is
 * a single accessible element, so a screen reader takes it as one item.
 */
import { phoneNumber } from '@/core/format/phoneNumber';
import { usePack } from '@/i18n/usePack';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { leaderboardStrings } from './leaderboardStrings';

interface Props {
  rank: number;
  username: string;
  /** Empty for the member's own row, which names the account. */
  displayName?: string;
  count: number;
  isGlobalMaster: boolean;
  isOwn?: boolean;
}

export function AmbassadorRow({ rank, username, displayName, count, isGlobalMaster, isOwn }: Props) {
  const strings = usePack(leaderboardStrings);
  // Places 1 to 3 get the leading colour and place 4 does not. The member's own row stays plain
  // even at place 1.
  const isLeading = rank <= 3 && !isOwn;
  return (
    <View accessible style={[styles.row, isOwn && styles.own]}>
      <AntonText size={isOwn ? 20 : 18} style={[styles.place, isLeading && styles.leading]}>
        {`#${rank}`}
      </AntonText>
      <InitialAvatar name={displayName?.trim() || username.trim()} size={isOwn ? 36 : 32} />
      <View style={styles.name}>
        <Typography numberOfLines={2}>{displayName || `@${username}`}</Typography>
        {isGlobalMaster && (
          <View style={styles.master}>
            <View style={styles.dot} />
            <Typography variant="eyebrow" numberOfLines={1} adjustsFontSizeToFit style={styles.small}>
              {strings.globalMaster}
            </Typography>
          </View>
        )}
      </View>
      <View style={styles.count}>
        <AntonText size={18}>{phoneNumber(count)}</AntonText>
        <Typography variant="eyebrow" style={[styles.small, styles.unit]}>
          {strings.verifiedActive}
        </Typography>
      </View>
    </View>
  );
}

/**
 * The minimum width of `place` lines up the names behind short places such as #1 and #12, and
 * `ltr` keeps the # before the digits. When the count wraps, `flex-end` puts it at the end of its
 * line.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  own: { borderWidth: 1.5 },
  place: { minWidth: 38, textAlign: 'end', writingDirection: 'ltr' },
  leading: { color: P.redText },
  // Where large letters leave less, the count goes below.
  name: { flexGrow: 1, flexShrink: 1, flexBasis: 110 },
  master: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.yellow },
  small: { flexShrink: 1, fontSize: 9, letterSpacing: 0.8 },
  count: { alignItems: 'flex-end', maxWidth: '29%' },
  unit: { textAlign: 'end' },
});
