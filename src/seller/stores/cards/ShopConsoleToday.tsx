/*
 * Shows a seller's shop activity of the current day in a card. The load is tied to the day, so a
 * new day asks the server again and does not keep the old figures. The card draws a spinner while
 * loading, a hint when there is nothing to show, and otherwise a count, a bar and the streak.
 */
import { useLoad } from '@/lib/useLoad';
import { useToday } from '@/lib/useToday';
import { getShopOperationsToday, type V3ShopOperations } from '@/rewards/client/getShopOperationsToday';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { ProgressBar } from '@/ui/states/ProgressBar';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

/** The same in every language. */
const TEXTS = {
  tag: 'SHOP CONSOLE · TODAY',
  comingSoon: 'COMING SOON',
  hint: 'Your daily shop activity will show up here.',
  worked: '✓ DAY WORKED',
  actions: 'ACTIONS TODAY',
  // 1 gives "1 day worked in a row." and 5 gives "5 days worked in a row."
  streak: (days: number) => `${days} day${days === 1 ? '' : 's'} worked in a row.`,
};

/**
 * With 3 of 5 actions the bar gets 3 / 5 = 0.6. When no actions are required it divides by 1, so
 * that 0 of 0 gives 0 and not NaN. A streak of 0 has no line.
 */
function Figures({ actionsToday, actionsRequired, streakDays }: V3ShopOperations) {
  return (
    <>
      <View style={sb.between}>
        <Text style={sb.eyebrow}>{TEXTS.actions}</Text>
        <Text style={styles.count}>{`${actionsToday}/${actionsRequired}`}</Text>
      </View>
      <ProgressBar
        label={TEXTS.actions}
        progress={actionsToday / Math.max(1, actionsRequired)}
        style={styles.bar}
      />
      {streakDays > 0 && <Text style={sb.meta}>{TEXTS.streak(streakDays)}</Text>}
    </>
  );
}

/** How much of today's work in the shop is done. */
export function ShopConsoleToday() {
  // The day is part of the key. Without it, the pill for a day worked would still stand there
  // after midnight.
  const { status, data } = useLoad(['shop-console', useToday()], getShopOperationsToday);

  // The figures depend on the data and not on the status, so a failed reload leaves the last ones
  // of the day in place. The hint needs both: the load is over and has brought nothing.
  return (
    <View style={[sb.card, styles.card]}>
      <View style={sb.between}>
        <Text style={sb.eyebrow}>{TEXTS.tag}</Text>
        {data?.workedDay && <SellerPill label={TEXTS.worked} tone="done" />}
      </View>
      {status === 'loading' && <ActivityIndicator color={P.red} style={styles.spinner} />}
      {status !== 'loading' && !data && (
        <>
          <Text style={sb.cardTitle}>{TEXTS.comingSoon}</Text>
          <Text style={sb.meta}>{TEXTS.hint}</Text>
        </>
      )}
      {data && <Figures {...data} />}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  spinner: { alignSelf: 'flex-start' },
  count: { fontFamily: fonts.Anton, fontSize: 22, lineHeight: 30, color: P.ink },
  bar: { height: 8, borderRadius: 4, backgroundColor: withAlpha(P.ink, 0.12) },
});
