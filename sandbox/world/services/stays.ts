/*
 * Lets members apply as hosts, hosts save properties, and guests quote, book and cancel stays.
 * Applications and saved properties start as PENDING until reviewForStays decides, and only an
 * APPROVED property reaches guests through openProperty. bookStay builds on quoteStay, which
 * checks the request and works out the price and whether the nights are free. Properties and
 * bookings are changed in place in shared state. Days are UTC strings that sort as text in date
 * order.
 */
import type { HostApplication, StayHost } from '@/services/stays/HostApplication';
import type { StayRange } from '@/services/stays/stayDays';
import type { StayProperty } from '@/services/stays/StayProperty';

import type { Fields } from '../../kit/fields.ts';
import { storeFile } from '../../kit/files.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState, createState } from '../../kit/state.ts';
import { photo } from '../media.ts';
import { getMember, idOf } from '../members.ts';
import { toCents } from '../purchases.ts';

type ReviewStatus = 'PENDING' | 'APPROVED' | 'REJECTED' | 'SUSPENDED';

export interface StoredProperty extends Omit<StayProperty, 'id' | 'documents' | 'status'> {
  id: number;
  hostId: number;
  status: ReviewStatus;
  documents: { kind: string }[];
  lat: number;
  lng: number;
}

export interface StoredHost extends Omit<StayHost, 'documents' | 'properties' | 'status'> {
  status: ReviewStatus;
  documents: { kind: string }[];
}

/**
 * The nights run from checkIn up to but not including checkOut. The total is fixed when the
 * booking is made, so a later change of the property's price leaves it alone.
 */
export interface StoredBooking extends StayRange {
  id: number;
  propertyId: number;
  guestId: number;
  nights: number;
  totalEur: number;
  status: 'CONFIRMED' | 'CANCELLED' | 'COMPLETED';
  cancelReason?: string;
}

const DAY_MS = 86_400_000;
/**
 * Taken from the whole total, cleaning fee included: for a stay of 537 euros the host gets 537 ×
 * 0.85 = 456.45.
 */
const HOST_SHARE = 0.85;
const MIN_PHOTOS = 3;
const MAX_PHOTOS = 20;
const MIN_DESCRIPTION = 30;

const PROPERTY_TYPES = ['APARTMENT', 'HOUSE', 'VILLA', 'ROOM', 'BED_AND_BREAKFAST', 'HOTEL', 'OTHER'];
const AMENITIES = [
  'WIFI',
  'KITCHEN',
  'AIR_CONDITIONING',
  'HEATING',
  'WASHER',
  'PARKING',
  'TV',
  'POOL',
  'ELEVATOR',
  'PETS_ALLOWED',
  'ACCESSIBLE',
  'BREAKFAST',
];

/** The day so many days from now, in UTC like every day of a stay. */
const dayIn = (days: number) => new Date(Date.now() + days * DAY_MS).toISOString().slice(0, 10);

type Seed = Pick<StoredProperty, 'name' | 'type' | 'city' | 'region' | 'address' | 'description'> &
  Partial<StoredProperty>;

/**
 * The seed is spread last, so whatever it sets wins over these defaults. The id goes into the
 * default registration code, IT015146C21XY for id 1, which keeps the seeded codes distinct, as
 * registrationIn demands of published properties.
 */
const property = (id: number, pictures: Parameters<typeof photo>[0][], seed: Seed): StoredProperty => ({
  id,
  hostId: idOf('sofia'),
  countryCode: 'IT',
  photos: pictures.map((name) => photo(name).url),
  pricePerNightEur: 95,
  cleaningFeeEur: 30,
  maxGuests: 4,
  bedrooms: 2,
  beds: 3,
  bathrooms: 1,
  minNights: 1,
  checkInFrom: '15:00',
  checkOutUntil: '10:00',
  registrationCode: `IT015146C2${id}XY`,
  houseRules: 'No smoking. Quiet after 22:00.',
  amenities: ['WIFI', 'KITCHEN', 'HEATING', 'WASHER'],
  postalCode: '20121',
  timezone: 'Europe/Rome',
  lat: 45.4749,
  lng: 9.1872,
  status: 'APPROVED',
  rejectReason: '',
  documents: [{ kind: 'RIGHT_TO_RENT' }],
  ...seed,
});

export const stayProperties = createState((): StoredProperty[] => [
  property(1, ['city-dawn', 'houseplants', 'bookshelf', 'window-cat'], {
    name: 'Brera rooftop flat',
    type: 'APARTMENT',
    city: 'Milano',
    region: 'Lombardia',
    address: 'Via Solferino 21',
    description:
      'Two quiet rooms under the roof, with plants, books and a terrace over the courtyards of Brera.',
    pricePerNightEur: 128.5,
    amenities: ['WIFI', 'KITCHEN', 'AIR_CONDITIONING', 'ELEVATOR', 'TV'],
  }),
  property(2, ['alpine-lake', 'misty-forest', 'campfire'], {
    name: 'Cabin by the lake',
    type: 'HOUSE',
    city: 'Braies',
    region: 'Alto Adige',
    address: 'San Vito 27',
    postalCode: '39030',
    description:
      'A wooden cabin two minutes from the water. Firewood is stacked by the door, and so are the boots.',
    pricePerNightEur: 164,
    cleaningFeeEur: 45,
    maxGuests: 6,
    minNights: 2,
    amenities: ['KITCHEN', 'HEATING', 'PARKING', 'PETS_ALLOWED'],
    lat: 46.6947,
    lng: 12.0853,
  }),
  property(3, ['vineyard-hills', 'lavender-field', 'latte'], {
    name: 'Vineyard guest house',
    type: 'BED_AND_BREAKFAST',
    city: 'Barolo',
    region: 'Piemonte',
    address: 'Strada dei Vigneti 4',
    postalCode: '12060',
    description: 'Breakfast under the pergola, bicycles in the shed and the whole valley from the window.',
    pricePerNightEur: 87,
    cleaningFeeEur: 0,
    maxGuests: 2,
    amenities: ['WIFI', 'BREAKFAST', 'PARKING', 'POOL'],
    lat: 44.6107,
    lng: 7.9433,
  }),
  property(4, ['coast-sunset', 'sailing', 'lighthouse'], {
    name: 'Room above the harbour',
    type: 'ROOM',
    city: 'Camogli',
    region: 'Liguria',
    address: 'Via al Porto 9',
    postalCode: '16032',
    description: 'One bright room above the fishing boats, with its own stairs down to the pier.',
    status: 'REJECTED',
    rejectReason: 'The third photo does not show the room.',
    lat: 44.3493,
    lng: 9.1553,
  }),
]);

/**
 * New ids must start above the seeded ones, which end at 4 for properties and 903 for bookings.
 */
const nextPropertyId = createIds(5);
const nextBookingId = createIds(904);

/**
 * Works out checkout and total from the start day and the nights: property 2 for 3 nights costs
 * 164 × 3 + 45 = 537. It calls findProperty, a const declared further down, so the bookings can
 * only be built once the whole module has loaded.
 */
const booking = (
  id: number,
  propertyId: number,
  guest: Parameters<typeof idOf>[0],
  [from, nights]: [from: number, nights: number],
  more?: Partial<StoredBooking>,
): StoredBooking => ({
  id,
  propertyId,
  guestId: idOf(guest),
  checkIn: dayIn(from),
  checkOut: dayIn(from + nights),
  nights,
  totalEur: priceOf(findProperty(propertyId), nights).totalEur,
  status: 'CONFIRMED',
  ...more,
});

export const stayBookings = createState((): StoredBooking[] => [
  booking(903, 2, 'ava', [24, 3]),
  booking(902, 1, 'liam', [9, 2]),
  booking(901, 3, 'ava', [-40, 2], { status: 'COMPLETED' }),
]);

const seededHost = (): StoredHost => ({
  legalName: 'Casa Marino',
  hostType: 'BUSINESS',
  taxId: 'IT01234567890',
  countryCode: 'IT',
  contactName: 'Sofia Marino',
  phone: '+39 333 000 0303',
  email: 'sofia@corvanta.example',
  address: 'Via Savona 33',
  city: 'Milano',
  postalCode: '20144',
  status: 'APPROVED',
  rejectReason: '',
  documents: [{ kind: 'ID_DOCUMENT' }, { kind: 'BUSINESS_REG' }],
});

/**
 * The record sits in a wrapper so that a member without one can get it later: applyAsHost sets own
 * on the wrapper that hostOf reads.
 */
const hosts = createMemberState((memberId): { own?: StoredHost } =>
  memberId === idOf('sofia') ? { own: seededHost() } : {},
);

export const hostOf = (memberId: number) => hosts(memberId).own;

export const propertiesOf = (hostId: number) => stayProperties().filter((each) => each.hostId === hostId);

/**
 * Ids are compared as text, so 2 and '2' find the same property. The review status plays no part;
 * guests go through openProperty.
 */
export const findProperty = (id: string | number) =>
  found(stayProperties().find((each) => String(each.id) === String(id)));

/** For guests: what is under review is not on offer. */
export function openProperty(id: string | number): StoredProperty {
  const wanted = findProperty(id);
  // A property that is not approved gets the same answer as an id that does not exist, so a guest
  // cannot tell them apart.
  return found(wanted.status === 'APPROVED' ? wanted : undefined);
}

/**
 * Only confirmed stays block nights, so a cancellation frees them at once. Just the dates are
 * passed on, not who the guest is.
 */
export const takenOf = (propertyId: number): StayRange[] =>
  stayBookings()
    .filter((each) => each.propertyId === propertyId && each.status === 'CONFIRMED')
    .map(({ checkIn, checkOut }) => ({ checkIn, checkOut }));

function priceOf({ pricePerNightEur, cleaningFeeEur }: StoredProperty, nights: number) {
  const nightsEur = toCents(pricePerNightEur * nights);
  return { nightsEur, cleaningEur: cleaningFeeEur, totalEur: toCents(nightsEur + cleaningFeeEur) };
}

/** The price of a stay, and whether its nights are free. */
export function quoteStay(body: Fields) {
  const wanted = openProperty(body.text('propertyId'));
  const [checkIn, checkOut] = [body.text('checkIn'), body.text('checkOut')];
  // Plain days parse as UTC midnights, so summer time does not shift the difference. A date that
  // cannot be parsed makes nights NaN.
  const nights = Math.round((Date.parse(checkOut) - Date.parse(checkIn)) / DAY_MS);
  const guests = body.number('guests');
  // Written as a negation because NaN fails every comparison, and a plain test for zero or less
  // would let it through. Arrival today is allowed.
  if (!(nights > 0) || checkIn < dayIn(0)) refuse(400, 'INVALID_DATES');
  if (guests < 1 || guests > wanted.maxGuests) refuse(400, 'INVALID_GUESTS');
  if (nights < wanted.minNights) refuse(400, 'BELOW_MIN_NIGHTS');
  // Two stays clash when each starts before the other ends. Leaving and arriving on one day is
  // fine: a stay from the 10th to the 12th does not block one from the 12th to the 14th. Taken
  // nights do not refuse the quote, they only mark it.
  const available = !takenOf(wanted.id).some((stay) => stay.checkIn < checkOut && checkIn < stay.checkOut);
  return { property: wanted, checkIn, checkOut, nights, ...priceOf(wanted, nights), available };
}

/**
 * Quotes afresh instead of taking a price from the request. Nothing between the check and the
 * insertion awaits, so two requests cannot both find the same nights free.
 */
export function bookStay(guestId: number, body: Fields): StoredBooking {
  const { property: wanted, checkIn, checkOut, nights, totalEur, available } = quoteStay(body);
  if (wanted.hostId === guestId) refuse(400, 'OWN_PROPERTY');
  if (!available) refuse(409, 'DATES_NOT_AVAILABLE');
  const id = nextBookingId();
  const booked = { id, propertyId: wanted.id, guestId, checkIn, checkOut, nights, totalEur };
  const confirmed: StoredBooking = { ...booked, status: 'CONFIRMED' };
  stayBookings().unshift(confirmed);
  return confirmed;
}

export function cancelStay(booked: StoredBooking, reason?: string): void {
  if (booked.status !== 'CONFIRMED') refuse(409, 'NOT_CONFIRMED');
  // The day of arrival is already too late; the last chance is the day before, in UTC.
  if (booked.checkIn <= dayIn(0)) refuse(400, 'TOO_LATE_TO_CANCEL');
  Object.assign(booked, { status: 'CANCELLED', cancelReason: reason });
}

/** The guest learns the address only with a confirmed booking. */
export function bookingForGuest({ guestId: _, propertyId, ...own }: StoredBooking) {
  // Looks the property up whatever its status, because an edit sends it back to PENDING and its
  // guests must still be able to read their bookings.
  const { name, address, postalCode, city, region, countryCode } = findProperty(propertyId);
  return {
    ...own,
    isTest: true,
    property: { id: propertyId, name },
    ...(own.status === 'CONFIRMED' && { access: { address, postalCode, city, region, countryCode } }),
  };
}

export function bookingForHost({ guestId, propertyId, totalEur, ...own }: StoredBooking) {
  return {
    ...own,
    isTest: true,
    property: { id: propertyId, name: findProperty(propertyId).name },
    guestUserName: getMember(guestId).username,
    hostPayoutEur: toCents(totalEur * HOST_SHARE),
  };
}

/**
 * A member who never applied gets null as host. The satisfies clause makes the compiler object
 * when a key of HostApplication is absent or misspelt.
 */
export const applicationAsHost = (memberId: number) => {
  const own = hostOf(memberId);
  return {
    host: own ? { ...own, properties: propertiesOf(memberId) } : null,
    propertyTypes: PROPERTY_TYPES,
    amenities: AMENITIES,
    minPhotos: MIN_PHOTOS,
  } satisfies Record<keyof HostApplication, unknown>;
};

const textOf = (body: Fields, name: string) => body.optional.text(name)?.trim() ?? '';

function countryIn(body: Fields) {
  const code = textOf(body, 'countryCode').toUpperCase();
  return /^[A-Z]{2}$/.test(code) ? code : refuse(400, 'INVALID_COUNTRY');
}

/** The documents on file together with those that came along. */
function documentsWith(before: { kind: string }[] = [], body: Fields, needed: string[]) {
  // A file's field name is taken as its document kind. Property photos arrive as files too, which
  // is why saveProperty drops the kind 'photos' afterwards.
  const sent = Object.keys(body.raw).filter((name) => body.raw[name] instanceof File);
  const kinds = new Set([...before.map(({ kind }) => kind), ...sent]);
  if (needed.some((kind) => !kinds.has(kind))) refuse(400, 'MISSING_DOCUMENTS');
  return [...kinds].map((kind) => ({ kind }));
}

export function applyAsHost(memberId: number, body: Fields): void {
  const before = hostOf(memberId);
  // Comes first because the record is replaced below with a PENDING one; without this a suspended
  // host could return by applying again.
  if (before?.status === 'SUSPENDED') refuse(403, 'HOST_SUSPENDED');
  const hostType = body.oneOf('hostType', ['BUSINESS', 'INDIVIDUAL']);
  const [legalName, contactName, phone, email] = ['legalName', 'contactName', 'phone', 'email'].map((name) =>
    textOf(body, name),
  ) as [string, string, string, string];
  if (!legalName || !contactName || !phone || !email.includes('@')) refuse(400, 'INVALID_FIELDS');
  const countryCode = countryIn(body);
  const taxId = textOf(body, 'taxId');
  if (hostType === 'BUSINESS' && !taxId) refuse(400, 'TAX_ID_REQUIRED');
  if (taxId && !/^[A-Z0-9 .-]{5,}$/i.test(taxId)) refuse(400, 'INVALID_TAX_ID');
  const [address, city] = [textOf(body, 'address'), textOf(body, 'city')];
  if (!address || !city) refuse(400, 'ADDRESS_REQUIRED');
  if (!body.flag('isAdult') || !body.flag('acceptTerms')) refuse(400, 'TERMS_REQUIRED');
  const needed = hostType === 'BUSINESS' ? ['ID_DOCUMENT', 'BUSINESS_REG'] : ['ID_DOCUMENT'];
  // The new record is built in full before it is assigned, so missing documents leave the old one
  // as it was. An approved host who applies again is PENDING until reviewed, yet may go on saving
  // properties.
  hosts(memberId).own = {
    hostType,
    legalName,
    contactName,
    phone,
    email,
    countryCode,
    taxId,
    address,
    city,
    postalCode: textOf(body, 'postalCode'),
    documents: documentsWith(before?.documents, body, needed),
    status: 'PENDING',
    rejectReason: '',
  };
}

/** Prices come as the host typed them, "87,50" too. */
function numberIn(body: Fields, name: string, least: number) {
  // Number('') would be 0 and pass where the least is 0, as for the cleaning fee, so empty text
  // becomes NaN, which the next line refuses. '87,50' turns into 87.5.
  const value = Number(textOf(body, name).replace(',', '.') || Number.NaN);
  return value >= least ? value : refuse(400, 'INVALID_NUMBER');
}

function registrationIn(body: Fields, countryCode: string, id: number | undefined) {
  const code = textOf(body, 'registrationCode').toUpperCase();
  if (!code && countryCode === 'IT') refuse(400, 'REGISTRATION_REQUIRED');
  if (code && !/^[A-Z0-9-]{6,}$/.test(code)) refuse(400, 'INVALID_REGISTRATION');
  const isPublished = ({ registrationCode, status }: StoredProperty) =>
    registrationCode === code && status === 'APPROVED';
  // Leaves out the property being saved, which would otherwise clash with its own published code.
  // The same code on a pending or rejected property is no obstacle.
  if (code && stayProperties().some((each) => each.id !== id && isPublished(each)))
    refuse(409, 'REGISTRATION_ALREADY_PUBLISHED');
  return code;
}

function timezoneIn(body: Fields) {
  const timezone = textOf(body, 'timezone');
  try {
    // The formatter is thrown away; it is built only because the constructor throws a RangeError
    // for a time zone it does not know.
    new Intl.DateTimeFormat('en', { timeZone: timezone });
  } catch {
    refuse(400, 'INVALID_TIMEZONE');
  }
  return timezone || refuse(400, 'INVALID_TIMEZONE');
}

const listIn = (body: Fields, name: string): string[] => JSON.parse(textOf(body, name) || '[]');

/** Every save goes back to the reviewers. */
export async function saveProperty(hostId: number, body: Fields, before?: StoredProperty) {
  // A host still waiting for review may already prepare properties; a rejected or suspended one,
  // or a member who never applied, may not.
  if (!['PENDING', 'APPROVED'].includes(hostOf(hostId)?.status ?? '')) refuse(403, 'NOT_A_HOST');
  const countryCode = countryIn(body);
  const [name, description] = [textOf(body, 'name'), textOf(body, 'description')];
  if (!name) refuse(400, 'NAME_REQUIRED');
  if (description.length < MIN_DESCRIPTION) refuse(400, 'DESCRIPTION_REQUIRED');
  const [address, city] = [textOf(body, 'address'), textOf(body, 'city')];
  if (!address || !city) refuse(400, 'ADDRESS_REQUIRED');
  const lat = body.optional.number('lat') ?? refuse(400, 'LOCATION_REQUIRED');
  const timezone = timezoneIn(body);
  const registrationCode = registrationIn(body, countryCode, before?.id);

  // Only photos that this property already has can be kept, whatever the request lists. A new
  // property has none to keep.
  const kept = listIn(body, 'keepPhotos').filter((url) => before?.photos.includes(url));
  const files = body.optional.files('photos') ?? [];
  const count = kept.length + files.length;
  if (count < MIN_PHOTOS || count > MAX_PHOTOS) refuse(400, 'INVALID_PHOTO_COUNT');
  const documents = documentsWith(before?.documents, body, ['RIGHT_TO_RENT']);
  const numbers = {
    pricePerNightEur: numberIn(body, 'pricePerNightEur', 1),
    cleaningFeeEur: numberIn(body, 'cleaningFeeEur', 0),
    maxGuests: numberIn(body, 'maxGuests', 1),
    bedrooms: numberIn(body, 'bedrooms', 0),
    beds: numberIn(body, 'beds', 1),
    bathrooms: numberIn(body, 'bathrooms', 0),
    minNights: numberIn(body, 'minNights', 1),
  };
  // Files are stored only after the checks above, so a save refused there leaves none behind.
  // Promise.all keeps the order in which the photos were sent.
  const stored = await Promise.all(files.map((file) => storeFile(file)));

  const saved: StoredProperty = {
    ...numbers,
    id: before?.id ?? nextPropertyId(),
    hostId,
    name,
    description,
    address,
    city,
    countryCode,
    timezone,
    registrationCode,
    lat,
    lng: body.number('lng'),
    region: textOf(body, 'region'),
    postalCode: textOf(body, 'postalCode'),
    houseRules: textOf(body, 'houseRules'),
    checkInFrom: body.text('checkInFrom'),
    checkOutUntil: body.text('checkOutUntil'),
    type: body.oneOf('type', PROPERTY_TYPES),
    amenities: listIn(body, 'amenities'),
    photos: [...kept, ...stored.map(({ url }) => url)],
    documents: documents.filter(({ kind }) => kind !== 'photos'),
    status: 'PENDING',
    rejectReason: '',
  };
  // An edit overwrites the stored object itself, which keeps its id and its place in the list.
  // Until it is approved again, openProperty does not find it.
  if (before) Object.assign(before, saved);
  else stayProperties().unshift(saved);
}

/**
 * The reason alone decides: any text rejects, while an empty one approves and clears the reason of
 * an earlier rejection.
 */
export function reviewForStays(reviewed: StoredHost | StoredProperty, reason = ''): void {
  reviewed.status = reason ? 'REJECTED' : 'APPROVED';
  reviewed.rejectReason = reason;
}
