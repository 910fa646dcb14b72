/*
 * Serves both sides of a ride, the rider's routes under `corvx/` and the driver's mostly under
 * `driver/rides/`, and leaves the rules of a ride to the world service. A handler finds the ride
 * first, by rider, by driver or by id alone, then passes it to one function that changes it. What
 * goes back is shaped for the side that asks, through `rideForRider` or `rideForDriver`. Steps
 * that would need a second person are offered as waiting answers, and a control route stands in
 * for the meter and the clock.
 */
import { once } from '../../kit/once.ts';
import { control, market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { applicationOf, applyToDrive, reviewApplication } from '../../world/services/driverApplications.ts';
import {
  acceptRide,
  activeRideOf,
  answerMeter,
  cancelRide,
  completeRide,
  helpRideOn,
  marketAt,
  marketView,
  offerRideTo,
  quoteRide,
  requestRide,
  rideDrivenBy,
  rideForDriver,
  rideForRider,
  rideOf,
  rides,
  rideViewFor,
  rideWith,
  startRide,
  stepRide,
} from '../../world/services/rides.ts';

const ridesOf = (riderId: number) => rides().filter((ride) => ride.riderId === riderId);

market.get('corvx/market', ({ query }) => ({
  data: marketView(marketAt({ lat: query.number('lat'), lng: query.number('lng') })),
}));

market.post('corvx/quote', ({ me, body }) => ({ data: quoteRide(me.id, body) }));

market.get('corvx/rides', ({ me }) => ({ data: { rides: ridesOf(me.id).map(rideForRider) } }));

// The key joins the rider's id to the `requestId` from the body, so the same `requestId` sent by
// two riders makes two different keys.
market.post('corvx/rides', ({ me, body }) =>
  once(['ride', me.id, body.text('requestId')], () => ({
    data: { ride: rideForRider(requestRide(me.id, body)) },
  })),
);

market.get('corvx/rides/:id', ({ me, params }) => ({ data: rideViewFor(rideOf(me.id, params.id)) }));

market.post('corvx/rides/:id/cancel', ({ me, params }) => {
  cancelRide(rideOf(me.id, params.id), 'rider');
  return { data: { ok: true } };
});

market.post('corvx/rides/:id/rate', ({ me, params, body }) => {
  rideOf(me.id, params.id).myRating = body.number('stars');
  return { data: { ok: true } };
});

// The link is built from the id of the ride that was looked up, not from the path, so the lookup
// by rider has to succeed first.
market.post('corvx/rides/:id/share', ({ me, params }) => ({
  data: { url: `https://corvanta.example/ride/${rideOf(me.id, params.id).id}` },
}));

market.post('corvx/rides/:id/confirm-meter', ({ me, params, body }) => {
  answerMeter(rideOf(me.id, params.id), body.flag('accept'));
  return { data: { ok: true } };
});

market.post('corvx/rides/:id/sos', ({ me, params }) => {
  rideOf(me.id, params.id);
  return { data: { emergencyNumber: '112' } };
});

// A missing application becomes null, because a JSON body drops a key whose value is undefined.
market.get('driver/corvx/application', ({ me }) => ({ data: { application: applicationOf(me.id) ?? null } }));

market.get('driver/corvx/types', ({ query }) => ({
  data: {
    country: query.optional.text('country') ?? null,
    market: { id: 1, country: 'IT', name: 'Italy', emergencyNumber: '112' },
    types: [{ type: 'TAXI' }, { type: 'NCC' }, { type: 'PRIVATE' }],
  },
}));

market.post('driver/corvx/apply', ({ me, body }) => ({ data: { application: applyToDrive(me.id, body) } }));

market.get('driver/rides/offer', ({ me }) => {
  const offer = offerRideTo(me.id);
  return { data: { offer: offer ? rideForDriver(offer) : null } };
});

market.get('driver/rides/active', ({ me }) => {
  const ride = activeRideOf(me.id);
  return { data: { ride: ride ? rideForDriver(ride) : null } };
});

market.get('driver/rides/history', ({ me }) => ({
  data: {
    rides: rides()
      .filter(({ driverId, status }) => driverId === me.id && ['COMPLETED', 'CANCELLED'].includes(status))
      .map(rideForDriver),
  },
}));

// Looks the ride up by id alone, as it is not yet this driver's. The later steps go through
// `rideDrivenBy` instead, which also takes the driver's id.
market.post('driver/rides/:id/accept', ({ me, params }) => {
  const ride = rideWith(params.id);
  acceptRide(ride, me.id);
  return { data: rideForDriver(ride) };
});

market.post('driver/rides/:id/decline', ({ me, params }) => {
  rideWith(params.id).declinedBy.push(me.id);
  return { data: { ok: true } };
});

// Names the status to leave and the status to reach. The target here is the starting status of the
// next route, so the two chain: DRIVER_ASSIGNED, DRIVER_ARRIVING, DRIVER_ARRIVED.
market.post('driver/rides/:id/arriving', ({ me, params }) => {
  const ride = rideDrivenBy(me.id, params.id);
  stepRide(ride, 'DRIVER_ASSIGNED', 'DRIVER_ARRIVING');
  return { data: rideForDriver(ride) };
});

market.post('driver/rides/:id/arrived', ({ me, params }) => {
  const ride = rideDrivenBy(me.id, params.id);
  stepRide(ride, 'DRIVER_ARRIVING', 'DRIVER_ARRIVED');
  return { data: rideForDriver(ride) };
});

market.post('driver/rides/:id/start', ({ me, params, body }) => {
  const ride = rideDrivenBy(me.id, params.id);
  startRide(ride, body.text('pin'));
  return { data: rideForDriver(ride) };
});

market.post('driver/rides/:id/complete', ({ me, params, body }) => {
  const ride = rideDrivenBy(me.id, params.id);
  completeRide(ride, body.optional.number('meterEur'));
  return { data: rideForDriver(ride) };
});

market.post('driver/rides/:id/cancel', ({ me, params, body }) => {
  cancelRide(rideDrivenBy(me.id, params.id), 'driver', body.text('reason'));
  return { data: { ok: true } };
});

market.post('driver/rides/:id/sos', ({ me, params }) => {
  rideDrivenBy(me.id, params.id);
  return { data: { emergencyNumber: '112' } };
});

// The filter shuts out the two finished statuses rather than listing the open ones, so a status
// added later would show up here as waiting.
showWaiting((me) =>
  ridesOf(me.id)
    .filter(({ status }) => status !== 'COMPLETED' && status !== 'CANCELLED')
    .map((ride) => ({
      title: `Ride ${ride.id} to ${ride.dropoff.address}`,
      answers: { 'Take the ride on': () => helpRideOn(ride) },
    })),
);

// Both answers call the same function, and the reason is what tells them apart: approval passes
// none.
showWaiting((me) => {
  const application = applicationOf(me.id);
  if (application?.status !== 'PENDING') return [];
  return [
    {
      title: `Application to drive a ${application.type.toLowerCase()}`,
      answers: {
        'Approve the driver': () => reviewApplication(application),
        'Refuse the driver': () => reviewApplication(application, 'The insurance cannot be read.'),
      },
    },
  ];
});

// As if the driver had read this much off the meter, and the minutes had passed.
control.post('services/ride', ({ body }) => {
  const ride = rideWith(body.text('id'));
  // `new Date(0)` is the first moment of 1970, so a wait measured from `assignedAt` has long run
  // out.
  if (body.optional.flag('isLate')) ride.assignedAt = new Date(0).toISOString();
  const meterEur = body.optional.number('meterEur');
  // Tested against undefined, not for truth, so a reading of 0 still completes the ride.
  if (meterEur !== undefined) completeRide(ride, meterEur);
});
