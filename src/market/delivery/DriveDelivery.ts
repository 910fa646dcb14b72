import {
  readId,
  readIfRecord,
  readList,
  readNumber,
  readOneOf,
  readPoint,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';

interface Point {
  lat: number;
  lng: number;
}

interface Priced {
  /** A test store's deliveries are free. */
  isTest: boolean;
  /** In euros: what was charged, or else what the delivery costs. */
  feeEur?: number;
  distanceKm?: number;
  packageSize?: string;
  weightKg?: number;
}

/** A courier's offer for what the cart holds of one store. */
export interface DriveOffer extends Priced {
  storeId: string;
  storeName: string;
  available: boolean;
  productIds: string[];
}

export interface ZibboDriveQuote {
  enabled: boolean;
  /** The code of this way of shipping. */
  code: string;
  stores: DriveOffer[];
}

export interface DriveDelivery extends Priced {
  status: string;
  items: { qty: number; name: string }[];
  store: Partial<Point> & { name: string; address: string; image: string };
  dropoff: Partial<Point> & { address: string };
  timeline: { step: string; done: boolean }[];
  /** When it came so far. Empty until then. */
  readyAt: string;
  assignedAt: string;
  pickedUpAt: string;
  deliveredAt: string;
}

export interface DriveJob {
  driver: { firstName: string; vehicle: string; avatar: string };
  position?: Point;
  etaMinutes?: number;
}

/** One order's delivery, for its buyer or for its store. */
export interface ZibboDriveTracking {
  role: 'CUSTOMER' | 'SELLER';
  delivery: DriveDelivery;
  job?: DriveJob;
  /** What the buyer tells the courier. */
  deliveryCode?: string;
}

/** What an order list knows of an order's delivery. */
export interface ZibboDriveBrief {
  status: string;
}

const readPriced = (raw: Record<string, unknown>): Priced => ({
  isTest: raw.isTest === true,
  feeEur: readNumber(raw.chargedEur) ?? readNumber(raw.feeEur),
  distanceKm: readNumber(raw.distanceKm),
  packageSize: readText(raw.packageSize),
  weightKg: readNumber(raw.weightKg),
});

export function readDriveQuote(value: unknown): ZibboDriveQuote {
  const quote = readRecord(value);
  return {
    enabled: quote.enabled === true,
    code: readText(quote.code) ?? 'CORVANTA_DRIVE',
    stores: readList(quote.stores, (entry) => {
      const raw = readRecord(entry);
      const storeId = readId(raw.storeId);
      if (!storeId) return undefined;
      return {
        ...readPriced(raw),
        storeId,
        storeName: readText(raw.storeName) ?? '',
        available: raw.available === true,
        productIds: readList(raw.productIds, readId),
      };
    }),
  };
}

function readDelivery(value: unknown): DriveDelivery {
  const raw = readRecord(value);
  const store = readRecord(raw.store);
  const dropoff = readRecord(raw.dropoff);
  return {
    ...readPriced(raw),
    ...readTexts(raw, ['readyAt', 'assignedAt', 'pickedUpAt', 'deliveredAt']),
    status: readText(raw.status) ?? '',
    items: readList(raw.items, (item) => {
      const { qty, name } = readRecord(item);
      return { qty: readNumber(qty) ?? 1, name: readText(name) ?? '' };
    }),
    store: { ...readTexts(store, ['name', 'address', 'image']), ...readPoint(store) },
    dropoff: { ...readTexts(dropoff, ['address']), ...readPoint(dropoff) },
    timeline: readList(raw.timeline, (entry) => {
      const { step, done } = readRecord(entry);
      return { step: readText(step) ?? '', done: done === true };
    }),
  };
}

const readJob = (value: unknown) =>
  readIfRecord(value, (raw): DriveJob => {
    const lat = readNumber(raw.driverLat);
    const lng = readNumber(raw.driverLng);
    return {
      driver: readTexts(readRecord(raw.driver), ['firstName', 'vehicle', 'avatar']),
      position: lat === undefined || lng === undefined ? undefined : { lat, lng },
      etaMinutes: readNumber(raw.etaMinutes),
    };
  });

/** Nothing without a status: an answer that says so little must not replace one that said more. */
export function readDriveTracking(value: unknown): ZibboDriveTracking | undefined {
  const raw = readRecord(value);
  const delivery = readDelivery(raw.delivery);
  if (!delivery.status) return undefined;
  return {
    role: readOneOf(readText(raw.role)?.toUpperCase(), ['SELLER'] as const) ?? 'CUSTOMER',
    delivery,
    job: readJob(raw.job),
    deliveryCode: readId(raw.deliveryCode),
  };
}

export function readDriveBriefs(value: unknown): Record<string, ZibboDriveBrief> {
  const entries = Object.entries(readRecord(readRecord(value).deliveries));
  return Object.fromEntries(
    entries.map(([orderId, brief]) => [orderId, { status: readText(readRecord(brief).status) ?? '' }]),
  );
}
