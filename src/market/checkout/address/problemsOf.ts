/*
 * Checks the fields of the address form independently, so several problems can be shown at once. A
 * key whose value is undefined means that the field is fine.
 */
import { typedDigits } from '@/lib/amount';

import type { AddressForm } from './AddressForm';

/**
 * A surname of one character outside these Latin ranges does not match, so it is accepted as
 * complete.
 */
const INITIAL = /^[A-Za-z\u00C0-\u024F]\.?$/;
const MIN_PHONE_DIGITS = 6;

/**
 * Trimming comes first, so spaces alone count as empty and " R. " still counts as an initial.
 */
function surnameProblem(typed: string) {
  const surname = typed.trim();
  if (!surname) return 'Enter your surname';
  return INITIAL.test(surname) ? 'Enter your full surname, not just the initial' : undefined;
}

/** What is wrong with each field, in the order of the screen. */
export const problemsOf = (form: AddressForm) => ({
  firstName: form.firstName.trim() ? undefined : 'Enter your name',
  lastName: surnameProblem(form.lastName),
  address: form.address.trim() ? undefined : 'Enter street and number',
  country: form.country ? undefined : 'Choose the country',
  region: form.country?.State.length && !form.region ? 'Choose the region' : undefined,
  city: form.city.trim() ? undefined : 'Enter the city',
  PostalCode: form.PostalCode.trim() ? undefined : 'Enter the ZIP code',
  phoneNumber:
    typedDigits(form.phoneNumber).length < MIN_PHONE_DIGITS
      ? 'Enter a phone number for the courier'
      : undefined,
});
