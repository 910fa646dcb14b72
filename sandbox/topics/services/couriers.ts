/*
 * Takes a member from applying as a courier to going online, with the approval or refusal given
 * through the waiting list. The profile lives in the shared courier state, so the view returned
 * after applying already reflects the application.
 */
import { market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import {
  applyAsCourier,
  courierProfileOf,
  courierView,
  reviewCourier,
  switchCourier,
} from '../../world/services/courierProfiles.ts';
import { couriers } from '../../world/services/deliveryJobs.ts';
import { applicationOf } from '../../world/services/driverApplications.ts';

market.get('driver/me', ({ me }) => ({ driver: courierView(me.id) }));

market.post('driver/apply', ({ me, body }) => {
  applyAsCourier(me.id, body);
  return { driver: courierView(me.id) };
});

market.post('driver/online', ({ me, body }) => {
  const [lat, lng] = [body.optional.number('lat'), body.optional.number('lng')];
  // Compared with undefined because 0 is a valid coordinate. One coordinate alone leaves the
  // position unchanged.
  if (lat !== undefined && lng !== undefined) couriers(me.id).position = { lat, lng };
  return switchCourier(me.id, body.flag('online'), applicationOf(me.id)?.status === 'APPROVED');
});

showWaiting((me) => {
  const own = courierProfileOf(me.id);
  // Once reviewed, or without any profile, there is nothing left to answer.
  if (own?.status !== 'PENDING') return [];
  return [
    {
      title: 'Application to deliver as a courier',
      answers: {
        'Approve the courier': () => reviewCourier(own),
        'Refuse the courier': () => reviewCourier(own, 'The selfie is too dark.'),
      },
    },
  ];
});
