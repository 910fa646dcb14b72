/*
 * Serves places to stay to guests and hosts, and leaves prices, bookings and saving to the world
 * service. Guests see approved properties through `forGuest`, which takes the private fields off.
 * Hosts reach bookings through the properties they own. A pending host or property waits for an
 * answer that the member can give as the reviewer.
 */
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import {
  applicationAsHost,
  applyAsHost,
  bookingForGuest,
  bookingForHost,
  bookStay,
  cancelStay,
  findProperty,
  hostOf,
  openProperty,
  propertiesOf,
  quoteStay,
  reviewForStays,
  saveProperty,
  stayBookings,
  stayProperties,
  takenOf,
  type StoredProperty,
} from '../../world/services/stays.ts';

/** Without what only the host and the guests who have booked may know. */
const forGuest = ({
  address: _,
  postalCode: __,
  lat: ___,
  lng: ____,
  documents: _____,
  ...own
}: StoredProperty) => own;

market.get('stays/properties', ({ query }) => ({
  data: {
    items: stayProperties()
      .filter(({ status, city }) => status === 'APPROVED' && matches(query.optional.text('city'), city))
      .map(forGuest),
  },
}));

market.get('stays/properties/:id', ({ params }) => {
  const property = openProperty(params.id);
  return { data: { property: forGuest(property), taken: takenOf(property.id) } };
});

// The property is taken out of the quote, so the stored record with its private fields does not
// travel with the price.
market.post('stays/quote', ({ body }) => {
  const { property: _, ...quote } = quoteStay(body);
  return { data: quote };
});

market.get('stays/bookings', ({ me }) => ({
  data: {
    items: stayBookings()
      .filter(({ guestId }) => guestId === me.id)
      .map(bookingForGuest),
  },
}));

market.post('stays/bookings', ({ me, body }) => ({ data: bookingForGuest(bookStay(me.id, body)) }));

market.post('stays/bookings/:id/cancel', ({ me, params }) => {
  // The guest is part of the search, so another guest's booking counts as not found. Ids are
  // compared as text because path parameters are strings.
  cancelStay(found(stayBookings().find(({ id, guestId }) => String(id) === params.id && guestId === me.id)));
  return { data: { ok: true } };
});

/**
 * The host is worked out through the property of each booking, so both host routes follow whoever
 * `hostId` names at that moment.
 */
const bookingsAt = (hostId: number) =>
  stayBookings().filter(({ propertyId }) => findProperty(propertyId).hostId === hostId);

market.get('stays/host-bookings', ({ me }) => ({
  data: { items: bookingsAt(me.id).map(bookingForHost) },
}));

market.post('stays/host-bookings/:id/cancel', ({ me, params, body }) => {
  const booking = found(bookingsAt(me.id).find(({ id }) => String(id) === params.id));
  // `||` rather than `??` also turns away a reason of blanks, which `trim` leaves empty. Arguments
  // are evaluated first, so the refusal comes before `cancelStay` runs.
  cancelStay(booking, body.optional.text('reason')?.trim() || refuse(400, 'REASON_REQUIRED'));
  return { data: { ok: true } };
});

market.get('stays/host/application', ({ me }) => ({ data: applicationAsHost(me.id) }));

market.post('stays/host/apply', ({ me, body }) => {
  applyAsHost(me.id, body);
  return { data: { ok: true } };
});

market.post('stays/host/properties', async ({ me, body }) => {
  await saveProperty(me.id, body);
  return { data: { ok: true } };
});

market.put('stays/host/properties/:id', async ({ me, params, body }) => {
  // The third argument is the property to change, searched for among the host's own. The route for
  // a new property leaves it out.
  await saveProperty(me.id, body, found(propertiesOf(me.id).find(({ id }) => String(id) === params.id)));
  return { data: { ok: true } };
});

showWaiting((me) => {
  const host = hostOf(me.id);
  if (host?.status !== 'PENDING') return [];
  return [
    {
      title: `Application to host: ${host.legalName}`,
      answers: {
        'Approve the host': () => reviewForStays(host),
        'Refuse the host': () => reviewForStays(host, 'The document cannot be read.'),
      },
    },
  ];
});

showWaiting((me) =>
  propertiesOf(me.id)
    .filter(({ status }) => status === 'PENDING')
    .map((property) => ({
      title: `Place to stay: ${property.name}`,
      answers: {
        'Approve the place': () => reviewForStays(property),
        'Refuse the place': () => reviewForStays(property, 'The photos do not show the rooms.'),
      },
    })),
);
