/*
 * Gives example visits to the stays routes, keyed by route name. A sample can carry route params,
 * the member who makes the visit and a phrase that tells it from its siblings. A route with
 * several cases lists them in an array, as with a new place and the change of an existing one.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * A refused place with its reason, so the edit form opens on a record that needs correcting.
 */
const property = {
  id: '1',
  name: 'Casa Sofia',
  type: 'APARTMENT',
  city: 'Como',
  region: 'Lombardy',
  countryCode: 'IT',
  photos: [],
  pricePerNightEur: 90,
  cleaningFeeEur: 20,
  maxGuests: 4,
  bedrooms: 2,
  beds: 2,
  bathrooms: 1,
  minNights: 2,
  checkInFrom: '15:00',
  checkOutUntil: '10:00',
  registrationCode: 'IT013075',
  description: 'Above the lake',
  houseRules: '',
  amenities: ['WIFI'],
  address: 'Via Milano 1',
  postalCode: '22100',
  timezone: 'Europe/Rome',
  status: 'REJECTED',
  rejectReason: 'The photos are too dark.',
  documents: ['RIGHT_TO_RENT'],
};

/**
 * Asks for three photos, while the property above has none.
 */
const app = { host: null, propertyTypes: ['APARTMENT', 'VILLA'], amenities: ['WIFI', 'POOL'], minPhotos: 3 };

/**
 * Id 1 is the property above, and 999 stands for one that no longer exists.
 */
export const samples: RouteSamples = {
  StaysProperty: [{ params: { id: '1' } }, { way: 'that has gone', params: { id: '999' } }],
  StaysBookings: {},
  StaysHost: { member: 'sofia' },
  StaysHostApply: [
    {},
    {
      way: 'after a refusal',
      member: 'sofia',
      params: {
        host: {
          hostType: 'INDIVIDUAL',
          status: 'REJECTED',
          rejectReason: 'The document has expired.',
          legalName: 'Sofia Rossi',
          taxId: 'RSSSFO90A41C933X',
          countryCode: 'IT',
          contactName: 'Sofia Rossi',
          phone: '+39 333 123 4567',
          email: 'sofia@example.com',
          address: 'Via Milano 1',
          city: 'Como',
          postalCode: '22100',
          documents: ['ID_DOCUMENT'],
          properties: [],
        },
      },
    },
  ],
  StaysPropertyForm: [
    { member: 'sofia', params: { app } },
    { way: 'to change a place', member: 'sofia', params: { app, property } },
  ],
};
