import { countBy } from 'es-toolkit';

import type { DriveStatus } from '@/market/delivery/driveStatus';
import type { DrivePickup } from '@/market/delivery/ZibboDriveApi';

import { refuse } from '../../kit/refuse.ts';
import { createState, later } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { metresBetween } from '../maps/places.ts';
import { getMember, idOf } from '../members.ts';
import { notify } from '../notifications.ts';
import { inEuro, toCents } from '../purchases.ts';
import { orderIdOf, SEEDED_ORDERS } from './orderIds.ts';
import { deliverOrder, getOrder, refundShipping, handToCourier, stateOf } from './orders.ts';
import type { StoredOrder } from './StoredOrder.ts';
import { getStore } from './stores.ts';

interface Point {
  lat: number;
  lng: number;
}

export interface DriveCourier {
  memberId: number;
  vehicle: 'WALK' | 'BIKE' | 'SCOOTER' | 'CAR';
}

/** An order that a courier brings on the same day. */
export interface StoredDelivery {
  orderId: string;
  status: DriveStatus;
  feeEur: number;
  pickup: DrivePickup;
  dropoff: Point & { address: string };
  /** What the buyer tells the courier. */
  code: string;
  /** When it came to each status. */
  reached: Partial<Record<DriveStatus, string>>;
  courier?: DriveCourier;
  /** Where the courier says to be. Else it rides from one end to the other. */
  position?: Point;
}

const BASE_FEE_EUR = 3.5;
const FEE_A_KM_EUR = 0.6;
const KG_A_UNIT = 1.2;
const LEG_MS = 180_000;
const SEARCH_MS = 60_000;

const OPEN: DriveStatus[] = ['AWAITING_READY', 'SEARCHING', 'DRIVER_ASSIGNED', 'NO_DRIVER'];

/** From which statuses it can come to each. */
const BEFORE: Record<DriveStatus, DriveStatus[]> = {
  AWAITING_READY: [],
  SEARCHING: ['AWAITING_READY', 'NO_DRIVER'],
  DRIVER_ASSIGNED: ['SEARCHING'],
  PICKED_UP: ['DRIVER_ASSIGNED'],
  DELIVERED: ['PICKED_UP'],
  NO_DRIVER: ['SEARCHING'],
  FALLBACK: ['AWAITING_READY', 'NO_DRIVER'],
  CANCELLED: OPEN,
};

/** What happens when nobody does anything. */
const NEXT: Partial<Record<DriveStatus, [status: DriveStatus, afterMs: number]>> = {
  SEARCHING: ['DRIVER_ASSIGNED', SEARCH_MS],
  DRIVER_ASSIGNED: ['PICKED_UP', LEG_MS],
  PICKED_UP: ['DELIVERED', LEG_MS],
};

/** For the buyer, and for the store unless it has done that itself. */
const NEWS: Record<DriveStatus, [forBuyer?: string, forStore?: string]> = {
  AWAITING_READY: [],
  SEARCHING: ['Your order is ready: we’re looking for a courier'],
  DRIVER_ASSIGNED: ['A courier is heading to the shop', 'A courier is on the way to your store'],
  PICKED_UP: ['A courier has picked up your order', 'A courier has picked up an order'],
  DELIVERED: ['Your order has been delivered', 'An order has reached its buyer'],
  NO_DRIVER: ['No courier is free for your order yet', 'No courier is free for an order'],
  FALLBACK: ['Your order comes with the usual shipping'],
  CANCELLED: [undefined, 'A buyer has cancelled an order with a courier'],
};

/** Takes what no member's courier does. */
const OWN_COURIER = (): DriveCourier => ({ memberId: idOf('diego'), vehicle: 'SCOOTER' });

/** Where a seeded delivery goes: Via Solferino, Milan. */
const MILAN_HOME = { lat: 45.4749, lng: 9.1872 };

function seeded(orderNumber: number, status: DriveStatus): StoredDelivery {
  const order = getOrder(orderIdOf(orderNumber));
  return {
    ...deliveryOf(order, MILAN_HOME),
    status,
    reached: { SEARCHING: order.createdAt, DRIVER_ASSIGNED: now(), [status]: now() },
    courier: OWN_COURIER(),
  };
}

export const driveDeliveries = createState((): StoredDelivery[] => [
  seeded(SEEDED_ORDERS.avasLamp, 'PICKED_UP'),
  seeded(SEEDED_ORDERS.newSale, 'DRIVER_ASSIGNED'),
]);

export const deliveryFor = (orderId: string) =>
  driveDeliveries().find((delivery) => delivery.orderId === orderId);

function deliveryOf(order: StoredOrder, point: Point): StoredDelivery {
  const { drive } = getStore(order.storeId);
  const { address, city } = order.address ?? { address: '', city: '' };
  return {
    orderId: order.id,
    status: 'AWAITING_READY',
    feeEur: inEuro(order.shippingUsd),
    pickup: drive?.pickup ?? refuse(400, 'DRIVE_UNAVAILABLE'),
    dropoff: { ...point, address: `${address}, ${city}` },
    code: String(1000 + ((order.orderNumber * 37) % 9000)),
    reached: {},
  };
}

export function addDelivery(order: StoredOrder, dropoff: Point): void {
  driveDeliveries().unshift(deliveryOf(order, dropoff));
}

/** What the courier asks for bringing that many things from the store, if it does. */
export function driveOfferOf(storeId: number, units: number, to: Point) {
  const { name, drive } = getStore(storeId);
  if (!drive?.enabled || !drive.pickup) return undefined;
  const parcel = parcelOf(units, drive.pickup, to);
  if (parcel.distanceKm > drive.radiusKm) return undefined;
  const feeEur = toCents(BASE_FEE_EUR + parcel.distanceKm * FEE_A_KM_EUR);
  return { storeId, storeName: name, available: true, isTest: false, feeEur, ...parcel };
}

/** Hear of every move, and say whether a member's courier has the delivery in hand. */
export const deliveryListeners = new Set<(delivery: StoredDelivery) => boolean>();

/** The one way on for a delivery, whoever moves it. The order ships, arrives and is paid back with it. */
export function moveDelivery(delivery: StoredDelivery, status: DriveStatus, courier = OWN_COURIER()): void {
  if (!BEFORE[status].includes(delivery.status))
    refuse(409, 'DRIVE_STATUS_CHANGED', { message: 'The delivery has moved on.' });
  const order = getOrder(delivery.orderId);
  const { userId } = getStore(order.storeId);
  const shipment = { shippingCompany: 'Corvanta Drive', trackingNumber: '', trackingUrl: '' };
  if (status === 'PICKED_UP') handToCourier(order, userId, shipment);
  if (status === 'DELIVERED' && stateOf(order) === 'SHIPPED') deliverOrder(order);
  if (status === 'FALLBACK') refundShipping(order);

  delivery.status = status;
  delivery.reached[status] = now();
  delivery.position = undefined;
  if (status === 'DRIVER_ASSIGNED') delivery.courier = courier;
  const [forBuyer, forStore] = NEWS[status];
  if (forBuyer) notify(order.buyerId, null, 'DRIVE_ORDER', { orderId: order.id, body: forBuyer });
  if (forStore) notify(userId, null, 'DRIVE_SELLER', { orderId: order.id, body: forStore });
  if (![...deliveryListeners].some((isCarried) => isCarried(delivery))) runOn(delivery);
}

/** Without anybody at work, a delivery goes its way slowly enough to be watched. */
function runOn(delivery: StoredDelivery): void {
  const [next, afterMs] = NEXT[delivery.status] ?? [];
  const since = delivery.reached[delivery.status];
  if (next)
    later(afterMs ?? 0, () => {
      if (delivery.reached[delivery.status] === since) moveDelivery(delivery, next);
    });
}

/** Its buyer has cancelled the order. Answers whether a courier was on it, of which the store then hears. */
export function endDelivery(orderId: string): boolean {
  const delivery = deliveryFor(orderId);
  if (!delivery || !OPEN.includes(delivery.status)) return false;
  moveDelivery(delivery, 'CANCELLED');
  return true;
}

/** Its store cannot ship it meanwhile. */
export function refuseWithCourier(orderId: string) {
  const delivery = deliveryFor(orderId);
  if (delivery && !['FALLBACK', 'CANCELLED'].includes(delivery.status))
    refuse(409, 'ORDER_WITH_COURIER', { message: 'A courier delivers this order.' });
}

/** How big and how far away what somebody buys of a store is. */
export function parcelOf(units: number, from: Point, to: Point) {
  const weightKg = Number((units * KG_A_UNIT).toFixed(1));
  return {
    weightKg,
    packageSize: weightKg < 2 ? 'S' : weightKg < 6 ? 'M' : 'L',
    distanceKm: Number((metresBetween(from, to) / 1000).toFixed(1)),
  };
}

const between = (from: Point, to: Point, share: number): Point => ({
  lat: from.lat + (to.lat - from.lat) * share,
  lng: from.lng + (to.lng - from.lng) * share,
});

/** The courier on the way, if one is. */
function jobOf({ status, courier, pickup, dropoff, reached, position }: StoredDelivery) {
  if (!courier || !['DRIVER_ASSIGNED', 'PICKED_UP'].includes(status)) return undefined;
  const { firstName, avatarUrl } = getMember(courier.memberId);
  const share = Math.min(1, (Date.now() - Date.parse(reached[status] ?? now())) / LEG_MS);
  const [from, to] =
    status === 'PICKED_UP' ? [pickup, dropoff] : [{ lat: pickup.lat + 0.01, lng: pickup.lng }, pickup];
  const { lat, lng } = position ?? between(from, to, share);
  const legs = (status === 'PICKED_UP' ? 1 : 2) - share;
  return {
    driver: { firstName, vehicle: courier.vehicle, avatar: avatarUrl },
    driverLat: lat,
    driverLng: lng,
    etaMinutes: Math.max(1, Math.ceil((legs * LEG_MS) / 60_000)),
  };
}

/** As the buyer and the people of the store see it. Only the buyer knows the code. */
export function trackingOf(delivery: StoredDelivery, role: 'CUSTOMER' | 'SELLER') {
  const { status, feeEur, pickup, dropoff, reached, code } = delivery;
  const order = getOrder(delivery.orderId);
  const { name, avatar } = getStore(order.storeId);
  return {
    role,
    delivery: {
      status,
      isTest: false,
      feeEur,
      ...parcelOf(order.lines.length, pickup, dropoff),
      items: Object.entries(countBy(order.lines, (line) => line.name)).map(([name, qty]) => ({ qty, name })),
      store: { name, address: pickup.address, lat: pickup.lat, lng: pickup.lng, image: avatar },
      dropoff,
      readyAt: reached.SEARCHING,
      assignedAt: reached.DRIVER_ASSIGNED,
      pickedUpAt: reached.PICKED_UP,
      deliveredAt: reached.DELIVERED,
    },
    job: jobOf(delivery),
    deliveryCode: role === 'CUSTOMER' && status !== 'DELIVERED' ? code : undefined,
  };
}
