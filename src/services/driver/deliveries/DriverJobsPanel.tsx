/*
 * Joins a courier's shift to the common work panel for deliveries. One call of the delivery hook
 * feeds both the panel and the card of the running job, so they agree on what is in hand. Past
 * jobs are turned into plain rows before they go to the panel.
 */
import { dotted } from '@/core/format/dotted';
import { formatDistance } from '@/core/format/travel';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { earningsOf } from '@/services/driver/jobs/earningsOf';
import type { Shift } from '@/services/driver/jobs/useDriverWork';
import { WorkPanel } from '@/services/driver/jobs/WorkPanel';

import { ActiveDeliveryCard } from './ActiveDeliveryCard';
import { DeliveryOfferCard } from './DeliveryOfferCard';
import { useDelivery } from './useDelivery';
import { pickupName } from './useJobWords';

/**
 * Empty values fall through as well as missing ones. A parcel order ending in 00123456 shows as
 * 123456, and the job's own id is the last resort.
 */
const numberOf = ({ id, foodOrderId, parcel }: DeliveryJob) => foodOrderId || parcel?.orderId.slice(-6) || id;

/** Where an approved courier takes deliveries and works them. */
export function DriverJobsPanel(shift: Shift) {
  const strings = usePack(deliveryJobStrings);
  const language = useLanguage();
  const panel = useDelivery(shift);
  const { job, history } = panel;

  // A delivered job is dated by its delivery, another one by its creation. A missing payout counts
  // as 0.
  const toRow = (past: DeliveryJob) => ({
    id: past.id,
    title: pickupName(past) || `#${numberOf(past)}`,
    details: dotted(
      momentText(past.status === 'DELIVERED' ? past.deliveredAt : past.createdAt, language),
      past.distanceKm !== undefined && formatDistance(past.distanceKm, language),
    ),
    isDone: past.status === 'DELIVERED',
    testLabel: past.isTest ? strings.dTestDelivery : undefined,
    payoutEur: past.driverPayoutEur ?? 0,
  });

  // Until the history has loaded, its empty data goes to the panel as it is, and no rows are
  // built.
  return (
    <WorkPanel
      panel={panel}
      onOffer={shift.onOffer}
      OfferCard={DeliveryOfferCard}
      waitingText={strings.dWaiting}
      history={
        history.data && {
          texts: { title: strings.dHistory, earnings: strings.dEarnings, none: strings.dNoHistory },
          earningsEur: earningsOf(history.data.jobs, 'DELIVERED', history.data.earningsEur),
          jobs: history.data.jobs.map(toRow),
        }
      }
    >
      {job && <ActiveDeliveryCard job={job} panel={panel} />}
    </WorkPanel>
  );
}
