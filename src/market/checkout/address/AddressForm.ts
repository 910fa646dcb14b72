/*
 * Holds the address form's shape and the pure functions that change or compare it, or turn it into
 * request bodies. A country, a saved address or a found position each goes in through its own
 * function, which returns the form to use next and leaves the given one untouched. They share one
 * concern: a region must belong to the country beside it, so the two are changed together.
 */
import { isEqual, pick } from 'es-toolkit';
import { getCountryCallingCode, isSupportedCountry } from 'libphonenumber-js';

import type { FoundAddress } from '@/market/checkout/client/addressFromGps';
import {
  type AddressBody,
  addressLine,
  type CartAddressBody,
  type SavedAddress,
} from '@/market/checkout/client/SavedAddress';

import type { CountryRecord, Region } from './CountryRecord';
import { matchState } from './matchState';

/**
 * The region is kept as a whole record, and its id becomes stateId when the body is built.
 */
export interface AddressForm extends Omit<AddressBody, 'stateId'> {
  country?: CountryRecord;
  region?: Region;
  /** The saved address that the form holds unchanged. */
  savedId?: string;
}

export const EMPTY_FORM: AddressForm = {
  firstName: '',
  lastName: '',
  address: '',
  city: '',
  PostalCode: '',
  phoneCode: '',
  phoneNumber: '',
};

/**
 * The wanted code may be in any case, but the codes in the list have to be upper case: 'it' finds
 * 'IT'.
 */
const countryByCode = (countries: CountryRecord[], wanted?: string) =>
  wanted ? countries.find(({ code }) => code === wanted.toUpperCase()) : undefined;

/** Another country has other regions. A number that is already typed keeps its prefix. */
export function withCountry(form: AddressForm, country: CountryRecord): AddressForm {
  // Choosing the same country again must not clear the region.
  if (country.id === form.country?.id) return form;
  // With the prefix '39' and no number yet, a change to Germany gives '49'; once a number is typed
  // too, '39' stays. A country unknown to the phone library also leaves the prefix as it was.
  const keepsPrefix = form.phoneCode !== '' && form.phoneNumber !== '';
  const { code } = country;
  const phoneCode = !keepsPrefix && isSupportedCountry(code) ? getCountryCallingCode(code) : form.phoneCode;
  return { ...form, country, region: undefined, phoneCode };
}

export function applySaved(form: AddressForm, saved: SavedAddress, countries: CountryRecord[]): AddressForm {
  const { id, countryCode, stateId, phoneCode, ...texts } = saved;
  // Serves twice: to find the country by its region when the code leads nowhere, and then to pick
  // the region within that country.
  const regionIn = ({ State }: CountryRecord) => State.find((region) => region.id === stateId);
  const country = countryByCode(countries, countryCode) ?? countries.find(regionIn);
  // Without regions a country is not saved. That of the address before, also of one that was changed or found by
  // position, would send the parcel there.
  const isOthers = !['', addressLine(saved)].includes(addressLine(form));
  // With no country found, a form that holds another street loses its country and region, as both
  // keys are then spread as undefined. An empty form, or one with this same address, keeps them. A
  // saved '+39' becomes '39', and a saved address without a prefix leaves the form's own.
  return {
    ...form,
    ...texts,
    ...((country || isOthers) && { country, region: country && regionIn(country) }),
    phoneCode: phoneCode.replace('+', '') || form.phoneCode,
    savedId: id,
  };
}

export function applyFound(form: AddressForm, found: FoundAddress, countries: CountryRecord[]): AddressForm {
  // May be undefined, and the form then keeps its country.
  const country = countryByCode(countries, found.countryCode);
  // Run first, so that a new country has already cleared the old region. The fallback to
  // moved.region below then keeps a region only where the country stayed the same. Parts the
  // position did not yield keep what was typed, and savedId goes, as the form no longer holds that
  // address unchanged.
  const moved = country ? withCountry(form, country) : form;
  return {
    ...moved,
    address: found.line1 || form.address,
    city: found.city || form.city,
    PostalCode: found.postcode || form.PostalCode,
    region: matchState(country?.State ?? [], found.state, found.province) ?? moved.region,
    savedId: undefined,
  };
}

/**
 * Names and phone are left out on purpose of the comparison: changing them does not move the
 * address.
 */
const PLACE = ['address', 'city', 'PostalCode', 'country', 'region'] as const;

/**
 * Compares by content, so two separate but equal country records count as the same place.
 */
export const isSamePlace = (one: AddressForm, other: AddressForm) =>
  isEqual(pick(one, PLACE), pick(other, PLACE));

/**
 * Cleans up at sending time and not while typing, so the fields show what was entered: '333 12 34'
 * goes out as '3331234'.
 */
export const toAddressBody = (form: AddressForm): AddressBody => ({
  firstName: form.firstName.trim(),
  lastName: form.lastName.trim(),
  address: form.address.trim(),
  city: form.city.trim(),
  PostalCode: form.PostalCode.trim(),
  stateId: form.region?.id,
  phoneCode: form.phoneCode,
  phoneNumber: form.phoneNumber.replaceAll(/\s/g, ''),
});

/**
 * Mind the names: `region` carries the country's id, while `state` carries the region's.
 * `province` is a name, the country's where no region is chosen, and an empty text without either.
 */
export const toCartAddressBody = (form: AddressForm, cartId: string | undefined): CartAddressBody => ({
  ...toAddressBody(form),
  cartId,
  province: form.region?.name ?? form.country?.name ?? '',
  region: form.country?.id,
  state: form.region?.id,
});
