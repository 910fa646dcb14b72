/*
 * Turns the carriers' unchecked answers into typed records for three uses: rates at checkout, the
 * seller's label and the buyer's tracking. Each reader takes an `unknown` and picks out the fields
 * it knows, so callers never handle the raw answer. `readOption` reads the part that quote and
 * label options share, and each reader adds its own price fields. Entries without an id or key are
 * left out of their lists, while missing texts mostly become empty strings.
 */
import {
  isRecord,
  readId,
  readIfRecord,
  readList,
  readNumber,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';

interface CarrierOption {
  key: string;
  carrier: string;
  service: string;
  /** Empty when the service has only its short name. */
  serviceName: string;
  deliveryDays?: number;
}

/** The carriers' rates for one address. */
export interface ShippoQuote {
  /**
   * True only when the answer holds a literal `true`; the checkout ignores all stores otherwise.
   */
  available: boolean;
  isTest: boolean;
  stores: {
    storeId: string;
    storeName: string;
    /**
     * Without it the checkout preselects `options[0]`, so the order of the options matters.
     */
    proposedKey?: string;
    /** The cheapest first. */
    options: (CarrierOption & { priceUsd: number })[];
  }[];
}

export interface LabelOption extends CarrierOption {
  costUsd: number;
  /** The buyer's choice. */
  quoted: boolean;
  /** False for one that is too dear to buy. */
  allowed: boolean;
}

/** What an order's seller sees of its carrier. */
export interface ShippoLabelView {
  orderId: string;
  /** "QUOTED", "ERROR" and "LABEL_CREATED" come before the order counts as shipped. */
  status: string;
  isTest: boolean;
  paid: { carrier: string; serviceName: string; priceUsd: number };
  label?: { carrier: string; service: string; trackingNumber: string };
  lastError?: string;
  options: LabelOption[];
  proposedKey?: string;
  /** Why it could not be read. Never the server's. */
  error?: 'OFFLINE' | 'LABEL_PROVIDER_UNAVAILABLE';
}

/**
 * Serves both as the source of the status type and as the list that an answer's status is checked
 * against.
 */
const TRACKING_STATUSES = [
  'QUOTED',
  'ERROR',
  'LABEL_CREATED',
  'SHIPPED',
  'IN_TRANSIT',
  'DELIVERED',
  'EXCEPTION',
  'CANCELLED',
  'VOIDED',
  'MANUAL',
] as const;

/** The way of a parcel, as its buyer sees it. */
export interface ShippoTracking {
  status: (typeof TRACKING_STATUSES)[number];
  carrier: string;
  service: string;
  deliveryDays?: number;
  trackingNumber: string;
  events: { date: string; message: string; city: string }[];
}

/**
 * Gives undefined without a usable key, because the key is what a choice is stored and sent by.
 */
function readOption(value: unknown): CarrierOption | undefined {
  const raw = readRecord(value);
  const key = readId(raw.key);
  if (!key) return undefined;
  return {
    ...readTexts(raw, ['carrier', 'service', 'serviceName']),
    key,
    deliveryDays: readNumber(raw.deliveryDays),
  };
}

/**
 * Always answers with a quote, unlike the two readers below, which can answer undefined.
 */
export function readShippoQuote(value: unknown): ShippoQuote {
  const quote = readRecord(value);
  return {
    available: quote.available === true,
    isTest: quote.env === 'test',
    stores: readList(quote.stores, (store) => {
      const raw = readRecord(store);
      const storeId = readId(raw.storeId);
      // Choices are kept by store id, so a store without one could not be chosen for.
      if (!storeId) return undefined;
      return {
        storeId,
        storeName: readText(raw.storeName) ?? '',
        proposedKey: readId(raw.proposedKey),
        options: readList(raw.options, (option) => {
          const known = readOption(option);
          const priceUsd = readNumber(readRecord(option).priceUsd);
          // An option without a readable price is dropped rather than shown with an invented one.
          return known && priceUsd !== undefined ? { ...known, priceUsd } : undefined;
        }),
      };
    }),
  };
}

/**
 * Undefined when the answer is no record at all; otherwise missing parts get defaults. `error` is
 * not read from the answer, so it stays unset here.
 */
export function readShippoLabel(value: unknown): ShippoLabelView | undefined {
  if (!isRecord(value)) return undefined;
  const paid = readRecord(value.paid);
  return {
    orderId: readId(value.orderId) ?? '',
    status: readText(value.status) ?? '',
    isTest: value.env === 'test',
    paid: { ...readTexts(paid, ['carrier', 'serviceName']), priceUsd: readNumber(paid.priceUsd) ?? 0 },
    label: readIfRecord(value.label, (label) => readTexts(label, ['carrier', 'service', 'trackingNumber'])),
    lastError: readText(value.lastError),
    options: readList(value.options, (option) => {
      const known = readOption(option);
      const { costUsd, quoted, allowed } = readRecord(option);
      // The two flags default in opposite ways: a missing `quoted` counts as false, a missing
      // `allowed` as true.
      return (
        known && {
          ...known,
          costUsd: readNumber(costUsd) ?? 0,
          quoted: quoted === true,
          allowed: allowed !== false,
        }
      );
    }),
    proposedKey: readId(value.proposedKey),
  };
}

/**
 * A status outside the known list becomes 'SHIPPED', so 'LOST' would read as 'SHIPPED', and the
 * result always fits the type.
 */
export function readShippoTracking(value: unknown): ShippoTracking | undefined {
  if (!isRecord(value)) return undefined;
  return {
    ...readTexts(value, ['carrier', 'service', 'trackingNumber']),
    status: TRACKING_STATUSES.find((status) => status === value.status) ?? 'SHIPPED',
    deliveryDays: readNumber(value.deliveryDays),
    events: readList(value.events, (event) => readTexts(readRecord(event), ['date', 'message', 'city'])),
  };
}
