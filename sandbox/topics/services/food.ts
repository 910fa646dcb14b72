/*
 * Serves food ordering from the customer's side: finding restaurants, pricing a basket, placing,
 * following and cancelling orders. Prices and orders come from the shared food order code, and
 * each answer is a view built afresh from the current order. Open orders also appear in the
 * waiting list, where they can be helped on by hand.
 */
import type { Fields } from '../../kit/fields.ts';
import { once } from '../../kit/once.ts';
import { control, market } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { jobFor, jobForCustomer } from '../../world/services/deliveryJobs.ts';
import {
  cancelFoodOrder,
  codeOf,
  findRestaurant,
  foodOrderOf,
  foodOrders,
  foodOrderView,
  helpOrderOn,
  placeFoodOrder,
  priceFood,
} from '../../world/services/foodOrders.ts';
import { pace } from '../../world/services/pace.ts';
import { restaurants, summaryOf } from '../../world/services/restaurants.ts';

/**
 * Half a position counts as none. Comparing with undefined keeps 0 usable as a coordinate.
 */
function pointOf(query: Fields) {
  const [lat, lng] = [query.optional.number('lat'), query.optional.number('lng')];
  return lat === undefined || lng === undefined ? undefined : { lat, lng };
}

// By city it answers the test restaurants, for whoever has none nearby.
market.get('corveat/restaurants', ({ query }) => {
  const near = pointOf(query);
  const city = query.optional.text('city');
  // With a position, all restaurants are measured and those beyond their own radius drop out. Open
  // ones come first, then the nearer: open at 3 km, open at 5 km, closed at 1 km.
  const found = restaurants()
    .filter((restaurant) => near || (restaurant.demo && restaurant.city === city))
    .map((restaurant) => summaryOf(restaurant, near))
    .filter(({ distanceKm, radiusKm }) => distanceKm === null || distanceKm <= radiusKm)
    .toSorted((a, b) => Number(b.open) - Number(a.open) || (a.distanceKm ?? 0) - (b.distanceKm ?? 0));
  return { data: { items: found } };
});

market.get('corveat/restaurants/:id', ({ params, query }) => {
  const restaurant = findRestaurant(params.id);
  return { data: { restaurant: summaryOf(restaurant, pointOf(query)), menu: restaurant.menu } };
});

market.post('corveat/quote', ({ body }) => {
  // The restaurant and items are taken out so that they don't travel back with the quote.
  const { restaurant, items: _, ...quote } = priceFood(body);
  return { data: { ...quote, isTest: restaurant.demo } };
});

market.post('corveat/orders', ({ me, body }) =>
  once(['food order', me.id, body.text('requestId')], () => ({
    data: foodOrderView(placeFoodOrder(me.id, body)),
  })),
);

const ordersOf = (memberId: number) => foodOrders().filter(({ buyerId }) => buyerId === memberId);

market.get('corveat/orders', ({ me }) => ({ data: ordersOf(me.id).map(foodOrderView) }));

market.get('corveat/orders/:id', ({ me, params }) => {
  const order = foodOrderOf(me.id, params.id);
  // An order may have no delivery job, and the customer then gets null for it.
  const job = jobFor(order.id);
  return {
    data: {
      order: foodOrderView(order),
      job: job ? jobForCustomer(job) : null,
      deliveryCode: codeOf(order.id),
    },
  };
});

market.post('corveat/orders/:id/cancel', ({ me, params }) => {
  const order = foodOrderOf(me.id, params.id);
  cancelFoodOrder(order);
  return { data: { order: foodOrderView(order) } };
});

// Finished and cancelled orders drop out; the rest can be helped on again and again until they get
// there.
showWaiting((me) =>
  ordersOf(me.id)
    .filter(({ status }) => status !== 'DELIVERED' && status !== 'CANCELLED')
    .map((order) => ({
      title: `Food order ${order.id} · ${findRestaurant(order.restaurantId).name}`,
      answers: { 'Take the order on': () => helpOrderOn(order) },
    })),
);

// Kitchens, couriers and drivers wait until they are helped on, one step at a time.
control.post('services/hold', () => Object.assign(pace(), { isHeld: true }));
