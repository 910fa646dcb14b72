/*
 * Draws one ride as a card for a list, with its state, time and price, and opens the ride when
 * pressed. A meter reading that waits for the passenger's answer goes before the ride's status in
 * the icon and the text.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TestBadge } from '@/services/embed/TestBadge';
import { HistoryCard } from '@/services/kit/HistoryCard';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXRide } from '@/services/rides/Ride';
import { quotePriceText } from '@/services/rides/ridePrices';
import { isRideFinal } from '@/services/rides/rideSteps';
import type { IconName } from '@/ui/icons/Icon';
import { Typography } from '@/ui/text/Typography';

/**
 * Only these two statuses have an icon of their own. The others fall back to the navigation icon
 * below.
 */
const ICONS = new Map<string, IconName>([
  ['COMPLETED', 'check'],
  ['CANCELLED', 'x'],
]);

/**
 * A completed ride without a final price falls through to its quote. A cancelled one shows its
 * fee, or a dash where the fee is 0 or missing.
 */
function priceOf(ride: CorvXRide, format: (amount: number) => string): string {
  const { status, finalEur, cancelFeeEur } = ride;
  if (status === 'COMPLETED' && finalEur !== undefined) return format(finalEur);
  if (status === 'CANCELLED') return cancelFeeEur ? format(cancelFeeEur) : '—';
  return quotePriceText(ride, format);
}

export function RideRow({ ride }: { ride: CorvXRide }) {
  const strings = usePack(corvXStrings);
  const language = useLanguage();
  const { id, status, type, dropoff, scheduledAt, createdAt, isTest, meterEur, meterConfirmPending } = ride;
  const isUnderWay = !isRideFinal(status);
  const euros = (amount: number) => formatEur(amount, language);
  // With 40 on a pending meter this reads "The meter shows €40.00". Without an amount the status
  // is named, and a status without a text appears as it is.
  const state =
    meterConfirmPending && meterEur !== undefined
      ? fill(strings.meterTitle, { amount: euros(meterEur) })
      : (lookUp(strings, `st_${status}`) ?? status);

  // A pending meter keeps a ride open even when its status is final. The scheduled time counts
  // only while the ride is under way. After that the row shows when it was created.
  return (
    <HistoryCard
      icon={meterConfirmPending ? 'help-circle' : (ICONS.get(status) ?? 'navigation')}
      isOpen={isUnderWay || meterConfirmPending}
      title={dropoff.address || fill(strings.rideTitle, { id })}
      status={`${strings[`t_${type}`]} · ${state}`}
      time={momentText(isUnderWay ? (scheduledAt ?? createdAt) : createdAt, language)}
      end={
        <>
          <Typography variant="strong">{priceOf(ride, euros)}</Typography>
          {isTest && <TestBadge label={strings.testShort} />}
        </>
      }
      onPress={() => navigate(screens.corvXRide, { id })}
    />
  );
}
