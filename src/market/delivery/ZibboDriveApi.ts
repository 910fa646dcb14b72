import { uniq } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { MARKET_SERVICE } from '@/core/http/MARKET_SERVICE';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readNumber, readRecord, readText } from '@/lib/read';
import { readNewest } from '@/lib/readNewest';
import type { Id } from '@/lib/sameId';

import { readDriveBriefs, readDriveQuote, readDriveTracking, type ZibboDriveBrief } from './DriveDelivery';
import { switchDriveOff } from './driveSwitch';

const DISABLED = 'ZIBBO_DRIVE_DISABLED';

/** Where the courier collects a store's parcels. */
export interface DrivePickup {
  lat: number;
  lng: number;
  address: string;
  city: string | null;
}

/** How a store offers deliveries on the same day. */
export interface ZibboDriveSettings {
  enabled: boolean;
  radiusKm: number;
  /** The most that the server allows this store. */
  maxRadiusKm: number;
  pickup: DrivePickup | null;
  /** A test store pays no fee. */
  isTest: boolean;
  /** False hides the settings. */
  flag: boolean;
}

export class ZibboDriveError extends CodedError {
  override name = 'ZibboDriveError';
}

const api = createCodedApi({
  ...MARKET_SERVICE,
  root: 'zibbo-drive/',
  timeoutMs: 20_000,
  Failed: ZibboDriveError,
  // A delivery's record may have a member of that name of its own.
  unwrap: (body) => (isRecord(body) && 'data' in body && !('delivery' in body) ? body.data : body),
  onFailure({ status, code }) {
    if (status === 403 && code === DISABLED) switchDriveOff();
  },
});

function readPickup(value: unknown): DrivePickup | null {
  const raw = readRecord(value);
  const lat = readNumber(raw.lat);
  const lng = readNumber(raw.lng);
  if (lat === undefined || lng === undefined) return null;
  return { lat, lng, address: readText(raw.address) ?? '', city: readText(raw.city) ?? null };
}

function readSettings(value: unknown): ZibboDriveSettings | undefined {
  if (!isRecord(value)) return undefined;
  return {
    enabled: value.enabled === true,
    radiusKm: readNumber(value.radiusKm) ?? 10,
    maxRadiusKm: readNumber(value.maxRadiusKm) ?? 25,
    pickup: readPickup(value.pickup),
    isTest: value.isTest === true,
    flag: value.flag !== false,
  };
}

/** The same-day couriers. */
export const ZibboDriveApi = {
  quote: (address: { addressId: string; lat: number; lng: number }) =>
    api.post('quote', address, { read: readDriveQuote }),
  /** By order id. Orders that no courier delivers are missing. */
  async deliveries(orderIds: readonly Id[], signal?: AbortSignal): Promise<Record<string, ZibboDriveBrief>> {
    const ids = uniq(orderIds.map(String).filter(Boolean)).join(',');
    return ids ? api.get('orders', { params: { ids }, read: readDriveBriefs, signal }) : {};
  },
  order: (orderId: string, signal?: AbortSignal) =>
    api.get(apiPath`orders/${orderId}`, { read: readDriveTracking, signal }),
  /** The store has packed the order. */
  ready: (orderId: string) => api.post(apiPath`orders/${orderId}/ready`, {}, { read: readDriveTracking }),
  /** After no courier was found: search again, or ship as usual and pay the fee back. */
  fallback: (orderId: string, action: 'SHIP' | 'RETRY') =>
    api.post(apiPath`orders/${orderId}/fallback`, { action }, { read: readDriveTracking }),
  /** With those that are `known`, their newest version, to be changed. */
  settings: (storeId: Id, known?: ZibboDriveSettings) =>
    api.get(apiPath`stores/${storeId}/settings`, { read: readNewest(known, readSettings) }),
  saveSettings: (storeId: Id, settings: Pick<ZibboDriveSettings, 'enabled' | 'radiusKm' | 'pickup'>) =>
    api.put(apiPath`stores/${storeId}/settings`, settings, { read: readSettings }),
};
