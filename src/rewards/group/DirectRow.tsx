/*
 * Draws one direct referral: avatar, name, rank with shop state, and the date of joining. It loads
 * nothing and takes everything from the direct it is given. The parts that may be missing each
 * have their own fallback, so the row can be drawn from a sparse record.
 */
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import type { V3Direct } from '@/rewards/client/getV3Referrals';
import { localizeRankName, rankTierName } from '@/rewards/rank/rankNames';
import { rankStrings } from '@/rewards/rank/rankStrings';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { groupStrings } from './groupStrings';

/** Somebody who joined with the member's link. */
export function DirectRow({ direct }: { direct: V3Direct }) {
  const strings = usePack(groupStrings);
  const ranks = usePack(rankStrings);
  const { displayName, username, avatarUrl, rank, activeShop, joinedAt } = direct;
  // Somebody without a rank, or with a rank name that has no translation, is shown with the name
  // of tier 0.
  const rankName = localizeRankName(ranks, rank?.name) ?? rankTierName(ranks, 0);
  // The username is left out when it equals the display name, so the same text does not appear
  // twice. Without joinedAt the date stays empty.
  return (
    <View accessible style={styles.row}>
      <InitialAvatar uri={avatarUrl} name={displayName} size={44} />
      <View style={styles.texts}>
        <Typography variant="strong" numberOfLines={1}>
          {displayName}
        </Typography>
        {username && username !== displayName ? (
          <Typography variant="caption" numberOfLines={1}>{`@${username}`}</Typography>
        ) : null}
        <Typography variant="caption" numberOfLines={1}>
          {`${rankName.toUpperCase()} · ${activeShop ? strings.mgActiveShop : strings.mgNoShop}`}
        </Typography>
      </View>
      <Typography variant="caption">{joinedAt && phoneDate(joinedAt)}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 72, paddingVertical: 6 },
  texts: { flex: 1 },
});
