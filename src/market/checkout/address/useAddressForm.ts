/*
 * Holds the state and the actions of the address form for two uses, an order or the address book.
 * Every change passes through one function, which clears the last error and, with a cart, notes
 * the form for that order. Sending checks the fields first, then saves, and ends in a function
 * that moves on to the next screen.
 */
import { CodedError } from '@/core/http/CodedError';
import { serverWords } from '@/core/http/serverWords';
import { createMaker } from '@/core/sending/createMaker';
import { noteKept } from '@/lib/typedTexts';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import type { CartRecord } from '@/market/cart/CartItem';
import type { FoundAddress } from '@/market/checkout/client/addressFromGps';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import type { AddressBody, SavedAddress } from '@/market/checkout/client/SavedAddress';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';

import {
  type AddressForm,
  EMPTY_FORM,
  applyFound,
  applySaved,
  isSamePlace,
  toAddressBody,
  toCartAddressBody,
  withCountry,
} from './AddressForm';
import { addressStrings } from './addressStrings';
import { addressTexts } from './addressTexts';
import { type CountryRecord, fetchCountries } from './CountryRecord';
import { noteOrderAddress, orderAddress } from './orderAddress';
import { problemsOf } from './problemsOf';

const addresses = createMaker({
  kind: 'address',
  list: CheckoutApi.myAddresses,
  // Looks the method up at each call, whereas list above is read once, when the module loads. A
  // replacement of saveMyAddress, as in the tests, therefore takes effect here.
  create: (body: AddressBody) => CheckoutApi.saveMyAddress(body),
  // Tells whether a stored address is the one that was sent. Without the phone number, a retry
  // with a corrected number would pass for the copy stored before.
  isIt: (saved, sent) => saved.address === sent.address && saved.phoneNumber === sent.phoneNumber,
});

/** With a cart the address is sent for its order; without one it joins the member's address book. */
export function useAddressForm(cartData: CartRecord | undefined) {
  const strings = usePackWithoutArabic(addressStrings);
  const countries = useLoad(['countries'], fetchCountries);
  const what = ['address', cartData ? 'order' : 'book'];
  const [form, setForm] = useTyped(what, () => (cartData ? orderAddress(cartData) : EMPTY_FORM));
  // Empty until the countries have loaded, so an address applied before then has no list to be
  // matched against.
  const known = countries.data ?? [];
  const fields = useFieldProblems(problemsOf(form));

  const sending = useSubmit(
    async () => {
      // Stops here while a field has a problem, before anything is sent.
      if (!fields.check()) return false;
      if (!cartData) {
        // The service cannot correct an address, so a corrected one is another.
        if (!form.savedId) await addresses.begin()(toAddressBody(form));
        return goBack;
      }
      const delivery = await CheckoutApi.saveAddress(toCartAddressBody(form, cartData.cartdata[0]?.cartId));
      // An answer without shipping counts as a refusal. Throwing keeps the form from being noted
      // below and the buyer from moving on to the checkout.
      if (!delivery.shipping) {
        const serverMessage = addressTexts.someItems(strings.addressFillError);
        throw new CodedError(serverMessage, { serverMessage });
      }
      // Edits are noted as they happen, but this also renews the line ids. If the buyer came back
      // with one more line and changed nothing, that line now counts too.
      noteOrderAddress(form, cartData);
      const addressData = { ...delivery, country: form.country?.id, countryName: form.country?.name };
      return () => navigate(screens.checkout, { addressData, cartData });
    },
    { what, onDone: (moveOn) => moveOn() },
  );

  function change(next: (now: AddressForm) => AddressForm) {
    sending.clearError();
    // Works on the latest form rather than the drawn one, so two changes in a row do not undo each
    // other.
    setForm((now) => {
      const changed = next(now);
      if (cartData) noteOrderAddress(changed, cartData);
      return changed;
    });
    // It is there again when they come back from the cart.
    if (cartData) noteKept(what);
  }

  return {
    form,
    fields,
    countries,
    // An edited address is no longer the saved one. Dropping savedId makes onNext store it as a
    // new address in the book.
    edit: (changes: Partial<AddressForm>) => change((now) => ({ ...now, ...changes, savedId: undefined })),
    chooseCountry: (country: CountryRecord) =>
      change((now) => ({ ...withCountry(now, country), savedId: undefined })),
    // Unlike the two above, this leaves savedId to applySaved, which sets it to the picked
    // address.
    chooseSaved: (saved: SavedAddress) => change((now) => applySaved(now, saved, known)),
    /** Answers whether it did: not where the buyer has typed or picked another place since this was drawn. */
    fillFromPosition(found: FoundAddress) {
      // Set inside the updater, so setForm has to run that before change returns for the answer
      // below to hold.
      let isWanted = false;
      change((now) => {
        // The form compared with is that of the render this function came from, so a lookup that
        // took long is measured against what was on screen then.
        isWanted = isSamePlace(now, form);
        return isWanted ? applyFound(now, found, known) : now;
      });
      return isWanted;
    },
    onNext: () => sending.submit(),
    sending,
    error: sending.error ? (serverWords(sending.error) ?? addressTexts.saveFailed) : undefined,
  };
}
