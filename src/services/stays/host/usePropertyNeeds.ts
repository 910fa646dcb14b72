/*
 * Goes through a property form and gives each field either the text of its problem or undefined,
 * so a form lacks nothing here when no value is set. The position is split off because it only has
 * to exist, while the other fields are read as strings. Photos and proof arrive as flags, and a
 * missing registration code is no problem.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isUnclearPrice } from '@/lib/amount';
import { priceStrings } from '@/market/product/priceStrings';
import { staysStrings } from '@/services/stays/staysStrings';
import type { Problems } from '@/ui/inputs/FieldProblems';

import type { PropertyForm, PropertyTextName } from './propertyForm';
import { isCountryCode } from './useHostProblems';

/**
 * Measured after trimming, so 30 characters pass, while 29 followed by a space do not.
 */
const MIN_DESCRIPTION = 30;

/** What a place to stay lacks, wherever it is, in the order of its form. */
export function usePropertyNeeds(
  { position, ...texts }: PropertyForm,
  hasPhotos: boolean,
  hasProof: boolean,
): Problems {
  const { fieldNeeded } = useStrings();
  const { priceUnclear } = usePack(priceStrings);
  const errors = usePack(staysStrings);
  // A field of spaces counts as empty, but "0" is text and passes.
  const needed = (name: PropertyTextName, problem = fieldNeeded) =>
    texts[name].trim() ? undefined : problem;
  // The unclear price is tested first, so "1.200" gets its own text although the field is filled.
  const price = (name: PropertyTextName) => (isUnclearPrice(texts[name]) ? priceUnclear : needed(name));
  return {
    name: needed('name'),
    countryCode: isCountryCode(texts.countryCode) ? undefined : errors.err_INVALID_COUNTRY,
    registrationCode: undefined,
    description:
      texts.description.trim().length < MIN_DESCRIPTION ? errors.err_DESCRIPTION_REQUIRED : undefined,
    address: needed('address', errors.err_ADDRESS_REQUIRED),
    city: needed('city', errors.err_ADDRESS_REQUIRED),
    timezone: needed('timezone', errors.err_INVALID_TIMEZONE),
    position: position ? undefined : errors.err_LOCATION_REQUIRED,
    maxGuests: needed('maxGuests'),
    bedrooms: needed('bedrooms'),
    beds: needed('beds'),
    bathrooms: needed('bathrooms'),
    pricePerNightEur: price('pricePerNightEur'),
    cleaningFeeEur: price('cleaningFeeEur'),
    minNights: needed('minNights'),
    checkInFrom: needed('checkInFrom'),
    checkOutUntil: needed('checkOutUntil'),
    photos: hasPhotos ? undefined : errors.err_INVALID_PHOTO_COUNT,
    proof: hasProof ? undefined : errors.err_MISSING_DOCUMENTS,
  };
}
