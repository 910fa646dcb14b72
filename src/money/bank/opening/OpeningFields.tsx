/*
 * Draws the applicant's fields from a table. Each row names a key of the details, and the
 * component turns it into a country field or a text field. No state is kept here: values come from
 * `details`, and each edit goes up as a change of one field for the caller to merge.
 */
import { inLatinDigits } from '@/lib/amount';
import type { OpeningDetails } from '@/money/bank/client/Bank';
import { Field } from '@/money/bank/kit/Field';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import type { TextInputProps } from '@/ui/primitives';

import { CountryField } from './CountryField';

/**
 * `name` has to be a key of the details, so a misspelt row fails to compile. `isCountry` is either
 * true or left out.
 */
type Row = { name: keyof OpeningDetails; label: BankKey; isCountry?: true } & Pick<
  TextInputProps,
  'keyboardType' | 'placeholder' | 'autoComplete' | 'autoCapitalize'
>;

/**
 * The order here is the order on the page. A name may appear once, since it is also the React key.
 */
const ROWS: Row[] = [
  { name: 'firstName', label: 'bqFirstName', autoComplete: 'given-name', autoCapitalize: 'words' },
  { name: 'lastName', label: 'bqLastName', autoComplete: 'family-name', autoCapitalize: 'words' },
  {
    name: 'birthDate',
    label: 'bqBirth',
    keyboardType: 'numbers-and-punctuation',
    placeholder: '1990-05-21',
  },
  { name: 'nationality', label: 'bqNationality', isCountry: true },
  { name: 'address', label: 'bqAddress', autoComplete: 'street-address' },
  { name: 'city', label: 'bqCity', autoCapitalize: 'words' },
  { name: 'postalCode', label: 'bqPostal', autoComplete: 'postal-code', autoCapitalize: 'characters' },
  { name: 'country', label: 'bqResidence', isCountry: true },
  { name: 'phone', label: 'bqPhone', keyboardType: 'phone-pad', autoComplete: 'tel' },
  { name: 'occupation', label: 'bqJob' },
];

interface Props {
  details: OpeningDetails;
  onChange: (change: Partial<OpeningDetails>) => void;
}

/** Nothing is checked here: the bank decides. */
export function OpeningFields({ details, onChange }: Props) {
  const t = useT();
  // Taking out name, label and `isCountry` leaves the keyboard and autofill settings in `input`.
  // They go to the text field; a country field gets none of them.
  return ROWS.map(({ name, label, isCountry, ...input }) => {
    // The computed key makes a change with a single entry: an edit of the city carries `city` and
    // nothing else, so the other fields keep their values.
    const change = (text: string) => onChange({ [name]: inLatinDigits(text) });
    return isCountry ? (
      <CountryField key={name} label={t(label)} value={details[name]} onChange={change} />
    ) : (
      <Field key={name} {...input} label={t(label)} value={details[name]} onChangeText={change} />
    );
  });
}
