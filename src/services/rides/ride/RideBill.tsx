/*
 * Shows a ride's two addresses, its scheduled time if it has one, and the amounts that fit its
 * state. It loads nothing and works only from the ride it is given.
 */
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXRide } from '@/services/rides/Ride';
import { quotePriceText } from '@/services/rides/ridePrices';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { Typography } from '@/ui/text/Typography';

/** From where to where, when, and what it costs. */
export function RideBill({ ride }: { ride: CorvXRide }) {
  const strings = usePack(corvXStrings);
  const language = useLanguage();
  const euros = (amount: number) => formatEur(amount, language);
  // finalEur is compared with undefined, so a final price of 0 still counts as one. A cancelFeeEur
  // of 0 gets a line only on a cancelled ride, as €0.00.
  const { status, pickup, dropoff, scheduledAt, finalEur, cancelFeeEur, isTest } = ride;
  // Nobody pays what it would have cost.
  const isCancelled = status === 'CANCELLED';

  // Without a final price, a cancelled ride with a fee of 4 shows €4.00 and no quote, while one
  // that goes on shows the quoted price.
  return (
    <FramedCard>
      <Typography variant="caption">{strings.pickup}</Typography>
      <Typography variant="strong">{pickup.address || '—'}</Typography>
      <Typography variant="caption">{strings.dropoff}</Typography>
      <Typography variant="strong">{dropoff.address || '—'}</Typography>
      {scheduledAt && <Line label={strings.when} value={momentText(scheduledAt, language)} />}
      {finalEur !== undefined && <Line strong label={strings.finalPrice} value={euros(finalEur)} />}
      {finalEur === undefined && !isCancelled && (
        <Line label={strings.price} value={quotePriceText(ride, euros)} />
      )}
      {(isCancelled || Boolean(cancelFeeEur)) && (
        <Line strong label={strings.cancelFeeLine} value={euros(cancelFeeEur ?? 0)} />
      )}
      {isTest && <Typography variant="caption">{strings.testRide}</Typography>}
    </FramedCard>
  );
}
