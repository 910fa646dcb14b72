import { refuse } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import { getOrder, shipAnew } from './orders.ts';
import { getStore } from './stores.ts';

interface Rate {
  key: string;
  carrier: string;
  service: string;
  serviceName: string;
  deliveryDays?: number;
  /** For the buyer, and for the label. */
  priceUsd: number;
  costUsd: number;
}

/** The cheapest first. */
const RATES: Rate[] = [
  {
    key: 'brt-standard',
    carrier: 'BRT',
    service: 'standard',
    serviceName: 'Standard',
    deliveryDays: 3,
    priceUsd: 6.2,
    costUsd: 5.8,
  },
  {
    key: 'post-parcel',
    carrier: 'Poste Italiane',
    service: 'Pacco',
    serviceName: '',
    priceUsd: 7.4,
    costUsd: 6.1,
  },
  {
    key: 'gls-express',
    carrier: 'GLS',
    service: 'express',
    serviceName: 'Express 24',
    deliveryDays: 1,
    priceUsd: 12.9,
    costUsd: 11.7,
  },
];

/** Only Casa Luce's buyers choose a carrier. */
const SHIPS_BY_CARRIER = new Set([7]);

/** A parcel whose carrier its buyer chose. */
interface CarrierParcel {
  orderId: string;
  rate: Rate;
  status: 'QUOTED' | 'LABEL_CREATED' | 'SHIPPED';
  label?: { carrier: string; service: string; trackingNumber: string };
}

const parcels = createState(() => new Map<string, CarrierParcel>());

/** While it is set, a label is bought and its order stays as it was. */
export const carriersFault = createState(() => ({ staysUnshipped: false }));

export const ratesOf = (storeId: number) => (SHIPS_BY_CARRIER.has(storeId) ? RATES : []);

export const rateNamed = (storeId: number, key: string) =>
  ratesOf(storeId).find((rate) => rate.key === key) ??
  refuse(400, 'SHIPPO_RATE_UNAVAILABLE', { message: 'SHIPPO_RATE_UNAVAILABLE' });

export const parcelFor = (orderId: string) => parcels().get(orderId);

export function addParcel(orderId: string, rate: Rate): void {
  parcels().set(orderId, { orderId, rate, status: 'QUOTED' });
}

/** What the order's seller sees. */
export function labelViewOf({ orderId, rate, status, label }: CarrierParcel) {
  const isOpen = getOrder(orderId).stage === 'PAID';
  const { carrier, serviceName, deliveryDays, priceUsd } = rate;
  return {
    orderId,
    // Shipped in another way meanwhile.
    status: status === 'QUOTED' && !isOpen ? 'MANUAL' : status,
    env: 'live',
    paid: { carrier, serviceName, deliveryDays, priceUsd },
    label,
    options: RATES.map((option) => ({
      ...option,
      quoted: option.key === rate.key,
      allowed: option.costUsd <= priceUsd,
    })),
    proposedKey: rate.key,
  };
}

/** Buys one label for the order, however often it is asked, and marks the order as shipped. */
export function buyLabel(parcel: CarrierParcel, key: string, by: number): void {
  const order = getOrder(parcel.orderId);
  if (!getStore(order.storeId).StoreAddress)
    refuse(400, 'ORIGIN_ADDRESS_MISSING', { message: 'Add the address that the store ships from.' });
  if (!parcel.label) {
    const rate = rateNamed(order.storeId, key);
    if (rate.costUsd > parcel.rate.priceUsd) refuse(400, 'SHIPPO_RATE_TOO_EXPENSIVE');
    parcel.label = {
      carrier: rate.carrier,
      service: rate.serviceName || rate.service,
      trackingNumber: `SH${order.orderNumber}0042`,
    };
    parcel.status = 'LABEL_CREATED';
  }
  if (parcel.status === 'SHIPPED') return;
  if (carriersFault().staysUnshipped) refuse(409, 'ORDER_NOT_MARKED_SHIPPED');
  const { carrier, trackingNumber } = parcel.label;
  const trackingUrl = `https://track.example/${trackingNumber}`;
  shipAnew(order, by, { shippingCompany: carrier, trackingNumber, trackingUrl });
  parcel.status = 'SHIPPED';
}
