/*
 * Shows a live's running total in a small pill. The figure comes from the gift summary, which is
 * loaded at first, polled after that, and loaded again when lastGift changes.
 */
import { amountText } from '@/calls/live/gifts/TopList';
import { fetchGiftSummary } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { usePolling } from '@/core/usePolling';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { CvqLogo } from '@/ui/marks/CvqLogo';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const POLL_MS = 10_000;

/** What the live has earned so far. Only the service is asked, since anybody in the room can claim a gift. */
export function EarnedBadge({ liveId, lastGift }: { liveId: string; lastGift: number | undefined }) {
  const strings = usePack(liveStrings);
  const load = useLoad(['live-earned', liveId], (signal) => fetchGiftSummary(liveId, signal));
  const { data } = load;
  usePolling(load, POLL_MS);
  // lastGift is only a signal and never enters the sum. Two gifts in a row have to differ in it
  // for the second to cause a reload.
  useOnChange(lastGift, load.reload);
  // Nothing is drawn before the first answer, since a 0 would look like a real figure.
  if (!data) return null;
  return (
    <View style={styles.badge}>
      <CvqLogo size={16} />
      <Text style={styles.text}>
        {strings.liveSummaryEarned} {amountText(data.earned)} vCVQ
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 36,
    paddingHorizontal: 12,
    borderRadius: 18,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  text: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: P.yellow },
});
