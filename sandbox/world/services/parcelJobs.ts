/*
 * Links parcel deliveries with the couriers' job list in both directions. A delivery that is
 * searching becomes a job when a courier is free, and the job's progress is then written back to
 * the delivery. The two listeners are registered when the module loads, so it has to be imported
 * for either to work.
 */
import {
  deliveryFor,
  deliveryListeners,
  type DriveCourier,
  moveDelivery,
  parcelOf,
  type StoredDelivery,
} from '../market/driveDeliveries.ts';
import { getOrder } from '../market/orders.ts';
import { getStore } from '../market/stores.ts';
import { couriers, hasFreeCourier, isUnderWay, jobFor, jobListeners, offerJob } from './deliveryJobs.ts';

/** Offers a parcel to the members who are online as couriers. */
function offerParcel({ orderId, pickup, dropoff, code, feeEur }: StoredDelivery): void {
  const { buyerId, storeId, lines } = getOrder(orderId);
  const { name } = getStore(storeId);
  const { weightKg, packageSize } = parcelOf(lines.length, pickup, dropoff);
  offerJob({
    kind: 'ZIBBO',
    orderId,
    customerId: buyerId,
    pickup: { ...pickup, name },
    dropoff: { ...dropoff, name: '' },
    isTest: false,
    code,
    deliveryFeeEur: feeEur,
    zibbo: { storeName: name, orderId, packageSize, weightKg, itemsCount: lines.length },
  });
}

// Without a member at work, a parcel goes its way by itself.
deliveryListeners.add((delivery) => {
  const { orderId, status } = delivery;
  const job = jobFor(orderId);
  // Returns true once the parcel is offered. With no courier free, a job still on offer from
  // before is withdrawn further down.
  if (status === 'SEARCHING' && hasFreeCourier(getOrder(orderId).buyerId)) {
    offerParcel(delivery);
    return true;
  }
  if (job?.status === 'OFFERED' || status === 'CANCELLED') {
    // Somebody else has it, or nobody wants it any more.
    if (job) job.status = 'CANCELLED';
    return false;
  }
  // True while a courier is carrying out the job, false when there is none.
  return job !== undefined && isUnderWay(job);
});

const vehicleOf = (memberId: number) => couriers(memberId).vehicle as DriveCourier['vehicle'];

jobListeners.set('ZIBBO', ({ orderId, status, courierId = 0 }) => {
  const delivery = deliveryFor(orderId);
  if (!delivery) return;
  if (status === 'ACCEPTED')
    moveDelivery(delivery, 'DRIVER_ASSIGNED', { memberId: courierId, vehicle: vehicleOf(courierId) });
  // These two statuses have the same names on both sides; the remaining ones change nothing.
  if (status === 'PICKED_UP' || status === 'DELIVERED') moveDelivery(delivery, status);
});
