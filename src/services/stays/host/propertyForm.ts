import { difference, isEqual, pick } from 'es-toolkit';

import { parseAmount } from '@/lib/amount';
import { deviceInfo } from '@/platform/deviceInfo';
import type { Point } from '@/services/kit/preciseLocation';
import type { HostApplication } from '@/services/stays/HostApplication';
import type { StayProperty } from '@/services/stays/StayProperty';
import type { StayFields } from '@/services/stays/StaysApi';

/** In the order in which they are sent, with what a new property starts from. */
const DEFAULTS = {
  name: '',
  description: '',
  address: '',
  city: '',
  region: '',
  postalCode: '',
  countryCode: '',
  timezone: '',
  registrationCode: '',
  maxGuests: '',
  bedrooms: '',
  beds: '',
  bathrooms: '',
  pricePerNightEur: '',
  cleaningFeeEur: '0',
  minNights: '1',
  checkInFrom: '15:00',
  checkOutUntil: '10:00',
  houseRules: '',
};

export type PropertyTexts = typeof DEFAULTS;
export type PropertyTextName = keyof PropertyTexts;

export interface PropertyForm extends PropertyTexts {
  type: string;
  amenities: readonly string[];
  position?: Point;
  /** Those on the server that stay. */
  keptPhotos: readonly string[];
}

export function startPropertyForm(
  property: StayProperty | null | undefined,
  app: HostApplication,
): PropertyForm {
  const start: PropertyTexts = {
    ...DEFAULTS,
    countryCode: app.host?.countryCode ?? '',
    timezone: deviceInfo.timeZone(),
  };
  if (!property) return { ...start, type: 'APARTMENT', amenities: [], keptPhotos: [] };

  const own = Object.entries(start).map(([name, text]) => {
    const value = property[name as PropertyTextName];
    return [name, value === '' ? text : String(value)];
  });
  const { lat, lng, type, amenities, photos } = property;
  return {
    // Every default has kept its name.
    ...(Object.fromEntries(own) as PropertyTexts),
    type: type || 'APARTMENT',
    amenities,
    position: lat === undefined || lng === undefined ? undefined : { lat, lng },
    keptPhotos: photos,
  };
}

/** All that says where the property is. */
export const addressOf = (form: PropertyForm) =>
  pick(form, ['address', 'city', 'region', 'postalCode', 'countryCode', 'timezone', 'position']);

/** Prices and numbers go as they were typed. */
export const propertyFields = ({
  type,
  position,
  amenities,
  keptPhotos,
  ...texts
}: PropertyForm): StayFields => ({
  ...texts,
  type,
  lat: position?.lat,
  lng: position?.lng,
  amenities: JSON.stringify(amenities),
  keepPhotos: JSON.stringify(keptPhotos),
});

/** The server answers "87,50" as 87.5. */
const isSameText = (held: string, sent: string) =>
  held === sent.trim() || Boolean(parseAmount(held)?.eq(parseAmount(sent) ?? -1));

/**
 * Whether a property is under review as the form was sent. New photos show by their addresses alone, and a new proof
 * only by the review, so `before` is needed.
 */
export function holdsForm(
  property: StayProperty,
  { type, position, amenities, keptPhotos, ...texts }: PropertyForm,
  { before, photos, hasProof }: { before: StayProperty; photos: number; hasProof: boolean },
): boolean {
  const held = (name: PropertyTextName) => isSameText(String(property[name]), texts[name]);
  const { lat, lng, status } = property;
  return (
    status === 'PENDING' &&
    (!hasProof || before.status !== status) &&
    Object.keys(texts).every((name) => held(name as PropertyTextName)) &&
    isEqual([type, amenities, { lat, lng }], [property.type, property.amenities, { ...position }]) &&
    property.photos.length === keptPhotos.length + photos &&
    difference(property.photos, before.photos).length === photos
  );
}
