/*
 * Puts the status of an order into a card: its name, then the expected arrival, the reason for a
 * cancellation or a note that a courier is being sought, as far as each applies. A cancelled order
 * gets a plain card with red words, any other a dark one.
 */
import { etaClock } from '@/core/format/travel';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { TestBadge } from '@/services/embed/TestBadge';
import type { FoodOrderView } from '@/services/food/FoodOrder';
import { isOrderFinal } from '@/services/food/orderStatus';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { foodOrderStrings } from './foodOrderStrings';

interface Props extends FoodOrderView {
  /** When the last answer came. */
  heardAt: number;
}

/** Where the order stands, in words. */
export function OrderStatusCard({ order, job, heardAt }: Props) {
  const strings = usePack(foodOrderStrings);
  const { status, isTest, cancelReason } = order;
  const isCancelled = status === 'CANCELLED';
  // The job's estimate comes before the order's. A job estimate of 0 is kept by ?? and then hides
  // the arrival line, as a missing one does. The minutes are passed on with heardAt, because they
  // were counted when the answer came and not at this render.
  const minutes = job?.etaMinutes ?? order.etaMinutes;
  // A job that is merely offered has no courier yet, so it counts the same as no job.
  const isUnclaimed = status === 'READY' && (!job || job.status === 'OFFERED');
  // The lighter ink goes with the dark background, which a cancelled card lacks.
  const ink = isCancelled ? undefined : 'onInkBg';

  return (
    <FramedCard style={[styles.card, !isCancelled && styles.dark]}>
      {isTest && <TestBadge label={strings.testOrder} />}
      <Typography aria-live="polite" variant="title" color={isCancelled ? 'redText' : 'yellow'}>
        {lookUp(strings, `st_${status}`) ?? status}
      </Typography>
      {!isOrderFinal(status) && minutes ? (
        <Typography color={ink}>{fill(strings.etaArrive, { time: etaClock(minutes, heardAt) })}</Typography>
      ) : null}
      {isCancelled && cancelReason && <Typography>{cancelReason}</Typography>}
      {isUnclaimed && <Typography color={ink}>{strings.searchingCourier}</Typography>}
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  dark: { backgroundColor: P.inkBg },
});
