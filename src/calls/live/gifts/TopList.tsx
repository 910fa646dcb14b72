/*
 * Shows who gave most in a live, or an invitation-like empty state when nobody is in the list yet.
 * It also holds the one way in which amounts of vCVQ are written, which the grid, the sheet and
 * the send button share, so that a price and a balance look alike.
 */
import { liveStrings } from '@/calls/live/liveStrings';
import { medalOf } from '@/calls/live/viewers/viewerRules';
import { phoneNumber } from '@/core/format/phoneNumber';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { LiveGiftSummary } from './LiveGift';

/** "1,234.5", the phone's way. */
export const amountText = (amount: number) => phoneNumber(amount, 2);

/** Who gave most in a live. */
export function TopList({ summary }: { summary: Load<LiveGiftSummary> }) {
  // Ranks come from the order of the list, which is not sorted here. A place without a medal shows
  // its index plus one, so index 5 reads as 6, and two members with equal totals still get
  // different ranks.
  const strings = usePack(liveStrings);
  return (
    <Loaded source={summary}>
      {({ top }) =>
        top.length === 0 ? (
          <View style={styles.empty}>
            <Text style={styles.gift}>🎁</Text>
            <Typography color="mute" center>
              {strings.giftTopEmpty}
            </Typography>
          </View>
        ) : (
          <View style={styles.card}>
            {top.map(({ id, username, total }, index) => (
              <View key={id} style={[styles.row, index === 0 ? styles.first : styles.next]}>
                <Text style={[styles.rank, medalOf(index) !== undefined && styles.medal]}>
                  {medalOf(index) ?? index + 1}
                </Text>
                <Text numberOfLines={1} style={styles.name}>
                  @{username}
                </Text>
                <CvqLogo size={18} />
                <Text style={styles.total}>{amountText(total)}</Text>
              </View>
            ))}
          </View>
        )
      }
    </Loaded>
  );
}

/**
 * The card clips its content, or the tint of the first row would stick out of the round corners.
 * That row has no line above it; the others draw one, so lines appear between rows only. The name
 * takes the free width and pushes the total to the right.
 */
const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 8, padding: 24 },
  gift: { fontSize: 40, lineHeight: 52 },
  card: { overflow: 'hidden', borderRadius: 16, backgroundColor: P.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52, paddingHorizontal: 14 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: P.line },
  first: { backgroundColor: P.yellowSoft },
  rank: { width: 30, fontSize: 14, textAlign: 'center' },
  medal: { fontSize: 22 },
  name: { flex: 1, fontFamily: fonts.PoppinsMedium, fontSize: 15 },
  total: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
});
