/*
 * Follows one food order until it is delivered or cancelled, and lets the buyer cancel it early
 * on. One load supplies everything; polling, pushes and cancelling all refresh it through the same
 * reload, and Tracking lays out each new answer. The first answer for an order also goes to
 * seeOrders, which notes it as seen and may clear its dishes from the cart. The status drives the
 * rest: whether polling goes on, whether cancelling is offered and which cards are shown.
 */
import { useEffect, useEffectEvent } from 'react';

import { dotted } from '@/core/format/dotted';
import { serverWords } from '@/core/http/serverWords';
import { useHeardAt } from '@/core/useHeardAt';
import { usePolling } from '@/core/usePolling';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { confirmAlert } from '@/platform/confirmAlert';
import { CourierCard } from '@/services/embed/CourierCard';
import { DeliveryCodeCard } from '@/services/embed/DeliveryCodeCard';
import { Timeline } from '@/services/embed/Timeline';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import type { FoodOrderView } from '@/services/food/FoodOrder';
import {
  canCancelOrder,
  isOrderFinal,
  ORDER_FLOW,
  orderStepIndex,
  showsDriver,
} from '@/services/food/orderStatus';
import { ServiceProblem } from '@/services/kit/ServiceProblem';
import { isServiceOff, outageText } from '@/services/kit/serviceProblems';
import { useCorvEatPush } from '@/services/kit/servicePushes';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { toast } from '@/ui/toast';

import { foodOrderStrings } from './foodOrderStrings';
import { OrderBill } from './OrderBill';
import { OrderMap } from './OrderMap';
import { OrderStatusCard } from './OrderStatusCard';
import { seeOrders } from './seeOrders';

const POLL_MS = 10_000;

/**
 * The delivery code and the map disappear once the order is final, while the status, the timeline
 * and the bill remain.
 */
function Tracking({ order, job, deliveryCode, heardAt }: FoodOrderView & { heardAt: number }) {
  const strings = usePack(foodOrderStrings);
  const { status } = order;
  const isFinal = isOrderFinal(status);
  // Steps up to this index are done. PREPARING gives 2, so the first three steps are done and the
  // third is current. DELIVERED gives 6: all seven are done and none is current, since the order
  // is final. CANCELLED is not in ORDER_FLOW and gives -1, which leaves each step undone.
  const reached = orderStepIndex(status);
  // Job data may name a driver outside the delivery itself, so the status decides whether the
  // courier card appears.
  const driver = showsDriver(status) ? job?.driver : undefined;

  return (
    <>
      <OrderStatusCard order={order} job={job} heardAt={heardAt} />
      {!isFinal && deliveryCode && (
        <DeliveryCodeCard code={deliveryCode} title={strings.codeTitle} hint={strings.codeHint} />
      )}
      {!isFinal && <OrderMap order={order} job={job} />}
      {driver && (
        <CourierCard
          title={strings.courier}
          name={driver.firstName}
          vehicle={driver.vehicle && (lookUp(strings, `v_${driver.vehicle}`) ?? driver.vehicle)}
          avatar={driver.avatar}
        />
      )}
      <Timeline
        steps={ORDER_FLOW.map((step, index) => ({
          key: step,
          label: strings[`st_${step}`],
          done: index <= reached,
          current: index === reached && !isFinal,
        }))}
      />
      <OrderBill order={order} />
    </>
  );
}

export function OrderTrackingScreen() {
  const { id } = useRouteParams(screens.corvEatOrder);
  const strings = usePack(foodOrderStrings);
  const texts = usePack(corvEatStrings);
  const { cancel } = useStrings();
  const load = useLoad(['food-order', id], (signal) => CorvEatApi.order(id, signal));
  const { data, failure } = load;
  const heardAt = useHeardAt(load.askedAt);
  const status = data?.order.status;
  // Asks again every ten seconds, also before the first answer, when the status is still
  // undefined. A final status turns the interval into null, as nothing more is expected to change.
  const reload = usePolling(load, status && isOrderFinal(status) ? null : POLL_MS);
  useCorvEatPush('orderUpdate', reload);
  // As an effect event, this reads the newest data and strings no dependency to it. If the effect
  // depended on data directly, each poll would report the order as seen again.
  const see = useEffectEvent(() => data && void seeOrders([data.order], data.order.restaurant.name));
  const isShown = data !== undefined;
  // Runs when the order first appears and again when the route moves to another id, but not when a
  // poll merely refreshes what is shown.
  useEffect(() => {
    if (isShown) see();
  }, [id, isShown]);

  // A declined question ends the submit before anything is sent. After a successful cancel the
  // reload is awaited, so the submit lasts until the screen has asked for the new status. On
  // failure the message is the outage text if there is one, then the server's own words, then the
  // general load error.
  const cancelling = useSubmit(
    async () => {
      const isSure = await confirmAlert({
        title: strings.cancelConfirm,
        confirmText: strings.cancelOrder,
        cancelText: cancel,
        destructive: true,
      });
      if (!isSure) return;
      await CorvEatApi.cancel(id);
      toast.show(strings.cancelled);
      await reload();
    },
    (reason) => {
      toast.show(outageText(reason, texts) ?? serverWords(reason) ?? texts.loadError);
      // It may have been cancelled all the same, or gone too far for that.
      void reload();
    },
  );

  // An ordinary failure after a first answer leaves the last known order in view, so one missed
  // poll does not blank the screen. When the service is off, the problem replaces the order even
  // if data is held, and the cancel button goes too.
  return (
    <BrandScreen
      eyebrow={dotted('CorvEat', data?.order.restaurant.name)}
      title={fill(strings.trackingTitle, { id })}
      refresh={load}
      contentStyle={styles.column}
    >
      {data && !isServiceOff(failure) ? (
        <Tracking {...data} heardAt={heardAt} />
      ) : failure ? (
        <ServiceProblem error={failure} texts={texts} onRetry={load.reload} />
      ) : (
        <LoadingState />
      )}
      {status && canCancelOrder(status) && !isServiceOff(failure) && (
        <BrandButton
          variant="danger"
          title={strings.cancelOrder}
          loading={cancelling.busy}
          onPress={cancelling.submit}
        />
      )}
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ column: { gap: 14 } });
