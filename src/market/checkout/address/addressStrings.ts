/*
 * Holds the address form's labels, in English only. The value of addressFillError is the end of a
 * sentence, which addressTexts.someItems begins, so it starts in lower case and must keep reading
 * on from "Some items".
 */
import { definePack } from '@/i18n/definePack';

export const addressStrings = definePack({
  en: {
    title: 'Shipping address',
    useLocation: 'Use my location',
    useLocationHint: 'We fill in street, city and ZIP code',
    openSettings: 'Open settings',
    saved: 'Saved addresses',
    details: 'Deliver to',
    firstName: 'First name',
    lastName: 'Last name',
    address: 'Street and number',
    country: 'Country',
    region: 'Region',
    city: 'City',
    PostalCode: 'ZIP code',
    phoneNumber: 'Phone number',
    countriesFailed: "Couldn't load the countries.",
    retry: 'Try again',
    toPayment: 'Continue to payment',
    save: 'Save address',
    addressFillError: "can't be shipped to this address.",
  },
});
