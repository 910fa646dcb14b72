import { omit } from 'es-toolkit';

import { answerOr } from '@/core/sending/answerOr';
import { createMaker } from '@/core/sending/createMaker';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { readListed } from '@/services/kit/createServiceApi';
import type { Point } from '@/services/kit/preciseLocation';

import { createCorvEatApi } from './corvEatService';
import type { cartToItems, FoodCharges } from './FoodCart';
import { type FoodOrder, readFoodOrder, readFoodOrderView } from './FoodOrder';
import { isOrderFinal } from './orderStatus';
import { readRestaurant, readRestaurantDetail } from './Restaurant';

const api = createCorvEatApi('corveat/');

export interface FoodQuoteBody {
  restaurantId: Id;
  items: ReturnType<typeof cartToItems>;
  address: FoodAddress;
}

export interface FoodOrderBody extends FoodQuoteBody {
  /** Left out for a test order, which takes no payment. */
  payWith?: string;
}

export interface FoodQuote extends Required<FoodCharges> {
  distanceKm?: number;
  etaMinutes?: number;
}

/** About a metre. */
const roughly = (point?: Point) => ({ lat: point?.lat.toFixed(5), lng: point?.lng.toFixed(5) });

function readQuote(value: unknown): FoodQuote | undefined {
  const raw = readRecord(value);
  const totalEur = readNumber(raw.totalEur);
  if (totalEur === undefined) return undefined;
  return {
    totalEur,
    subtotalEur: readNumber(raw.subtotalEur) ?? 0,
    deliveryFeeEur: readNumber(raw.deliveryFeeEur) ?? 0,
    serviceFeeEur: readNumber(raw.serviceFeeEur) ?? 0,
    distanceKm: readNumber(raw.distanceKm),
    etaMinutes: readNumber(raw.etaMinutes),
  };
}

export const CorvEatApi = {
  /** Near a position, or in a city. */
  restaurants: ({ near, city }: { near?: Point; city?: string }, signal?: AbortSignal) =>
    api.get('restaurants', {
      params: { ...roughly(near), city: readText(city) },
      signal,
      read: (answer) => readListed(answer, readRestaurant),
    }),
  restaurant: (id: Id, near?: Point, signal?: AbortSignal) =>
    api.get(apiPath`restaurants/${id}`, { params: roughly(near), signal, read: readRestaurantDetail }),
  quote: (body: FoodQuoteBody) => api.post('quote', body, { read: readQuote }),
  /** Answers the order's id. A repeat of the request id orders nothing more. */
  placeOrder: (body: FoodOrderBody & { requestId: string }) =>
    api.post('orders', body, { read: (order) => readId(readRecord(order).id) }),
  myOrders: (signal?: AbortSignal, readAll = readList) =>
    api.get('orders', { signal, read: (answer) => readListed(answer, readFoodOrder, undefined, readAll) }),
  order: (id: Id, signal?: AbortSignal) =>
    api.get(apiPath`orders/${id}`, { signal, read: readFoodOrderView }),
  cancel: (id: Id) =>
    answerOr(
      api.post(apiPath`orders/${id}/cancel`, {}),
      async () => {
        const found = await CorvEatApi.order(id);
        return found?.order.status === 'CANCELLED' ? found : undefined;
      },
      { afterRefusal: true },
    ),
};

interface WantedOrder extends FoodOrderBody {
  restaurantName: string | null;
}

/** `earlier`: one that was sent before and got no answer has come after all, as the cart was then. */
interface PlacedOrder {
  id: string;
  earlier?: FoodOrder;
}

/** Orders food. After a lost answer the service is asked first whether it came, so that nobody pays for two meals. */
const foodOrders = createMaker({
  kind: 'food-order',
  list: (_: WantedOrder, readAll) => CorvEatApi.myOrders(undefined, readAll),
  create: async ({ restaurantName: _, ...order }: WantedOrder, requestId): Promise<PlacedOrder> => ({
    id: await CorvEatApi.placeOrder({ ...order, requestId }),
  }),
  knowsIds: true,
  // Another restaurant's may have got no answer either.
  isIt: ({ restaurant }, { restaurantName }) => restaurant.name === restaurantName,
  madeAt: ({ createdAt }) => createdAt,
  hasEnded: ({ status }) => isOrderFinal(status),
  // Another note makes no other order.
  textOf: ({ address, ...order }) => [order, omit(address, ['notes'])],
  // None can be changed. Its buyer gets to see it.
  asEarlier: (earlier): PlacedOrder => ({ id: earlier.id, earlier }),
});

/** The cart outlives the app, and so does what is known of its order. An order names its restaurant, and not the id. */
const cartOf = (restaurantName: string | null) => `cart of ${restaurantName}`;

export const placeFoodOrder = (order: WantedOrder) => foodOrders.begin(cartOf(order.restaurantName))(order);

/** What came of this order, of which nothing was heard. */
export const findLostFoodOrder = (order: WantedOrder) =>
  foodOrders.findSent(cartOf(order.restaurantName), order);

/** Once the buyer has come across an order, the same again is another one. One alone tells nothing of other restaurants'. */
export const noteFoodOrdersSeen = (ids: readonly Id[], restaurantName?: string) =>
  void foodOrders.noteSeen(ids, (id) => !restaurantName || id === cartOf(restaurantName));
