import { readId, readIfRecord, readNumber, readPoint, readRecord, readText, readTexts } from '@/lib/read';

interface Stop {
  name: string;
  address: string;
  lat?: number;
  lng?: number;
}

/** A delivery as its courier works it, and as the buyer follows it. */
export interface DeliveryJob {
  id: string;
  status: string;
  offeredAt?: string;
  expiresAt?: string;
  createdAt?: string;
  deliveredAt?: string;
  cancelReason?: string;
  /** A marketplace parcel's; a food order has none. */
  parcel?: {
    storeName: string;
    orderId: string;
    packageSize?: string;
    weightKg?: number;
    itemsCount?: number;
  };
  restaurantName: string;
  foodOrderId?: string;
  pickup: Stop;
  dropoff: Stop;
  /** The buyer's, for the courier. */
  notes?: string;
  distanceKm?: number;
  driverPayoutEur?: number;
  /** Nobody is paid for it. */
  isTest: boolean;
  /** Who delivers, and where that is; the buyer's side has them. */
  driver?: { firstName: string; vehicle: string; avatar: string };
  driverLat?: number;
  driverLng?: number;
  etaMinutes?: number;
}

export interface DriverJobHistory {
  jobs: DeliveryJob[];
  /** Missing when the server sends no total. */
  earningsEur?: number;
}

function readStop(value: unknown): Stop {
  const raw = readRecord(value);
  return { ...readTexts(raw, ['name', 'address']), ...readPoint(raw) };
}

function readParcel(raw: Record<string, unknown>): DeliveryJob['parcel'] {
  if (readText(raw.kind)?.toUpperCase() !== 'ZIBBO') return undefined;
  const parcel = readRecord(raw.zibbo);
  return {
    ...readTexts(parcel, ['storeName', 'orderId']),
    packageSize: readText(parcel.packageSize),
    weightKg: readNumber(parcel.weightKg),
    itemsCount: readNumber(parcel.itemsCount),
  };
}

/** Nothing without an id, which means that there is no job. */
export function readDeliveryJob(value: unknown): DeliveryJob | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    ...readTexts(raw, ['status', 'restaurantName']),
    offeredAt: readText(raw.offeredAt),
    expiresAt: readText(raw.expiresAt),
    createdAt: readText(raw.createdAt),
    deliveredAt: readText(raw.deliveredAt),
    cancelReason: readText(raw.cancelReason),
    parcel: readParcel(raw),
    foodOrderId: readId(raw.foodOrderId),
    pickup: readStop(raw.pickup),
    dropoff: readStop(raw.dropoff),
    notes: readText(raw.notes),
    distanceKm: readNumber(raw.distanceKm),
    driverPayoutEur: readNumber(raw.driverPayoutEur),
    isTest: raw.isTest === true,
    driver: readIfRecord(raw.driver, (driver) => readTexts(driver, ['firstName', 'vehicle', 'avatar'])),
    driverLat: readNumber(raw.driverLat),
    driverLng: readNumber(raw.driverLng),
    etaMinutes: readNumber(raw.etaMinutes),
  };
}
