/*
 * Reduces the address form to a single message, that of the first unmet rule, or undefined when
 * all are met. The order of the rules therefore decides what the buyer is told first.
 */
import { typedDigits } from '@/lib/amount';

import type { AddressForm } from './AddressForm';

/**
 * One Latin letter, accented or not, with an optional full stop: "É." matches, "Ré" does not.
 */
const INITIAL = /^[A-Za-z\u00C0-\u024F]\.?$/;
const MIN_PHONE_DIGITS = 6;

const RULES: [isUnmet: (form: AddressForm) => boolean, message: string][] = [
  [({ firstName }) => !firstName.trim(), 'Enter your name'],
  [({ lastName }) => !lastName.trim(), 'Enter your surname'],
  [({ lastName }) => INITIAL.test(lastName.trim()), 'Enter your full surname, not just the initial'],
  [({ address }) => !address.trim(), 'Enter street and number'],
  [({ country }) => !country, 'Choose the country'],
  [({ country, region }) => Boolean(country?.State.length) && !region, 'Choose the region'],
  [({ city }) => !city.trim(), 'Enter the city'],
  [({ PostalCode }) => !PostalCode.trim(), 'Enter the ZIP code'],
  [
    ({ phoneNumber }) => typedDigits(phoneNumber).length < MIN_PHONE_DIGITS,
    'Enter a phone number for the courier',
  ],
];

/** The message of the first rule that the form does not meet. */
export const missing = (form: AddressForm) => RULES.find(([isUnmet]) => isUnmet(form))?.[1];
