/*
 * Loads the countries, turns them into options and hands them to a dropdown that reports the pick
 * to the parent.
 */
import { App } from '@/core/api/App';
import { readFailure } from '@/core/http/readFailure';
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { readId, readList, readRecord, readText, unwrapData } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { FieldFrame } from '@/ui/inputs/FieldFrame';

import { CustomDropdown2 } from './CustomDropdown2';
import type { Option } from './Option';

/**
 * Undefined marks a country without a usable id or name, since an option needs both.
 */
function readCountryOption(country: unknown): Option | undefined {
  const { id, name } = readRecord(country);
  const value = readId(id);
  const label = readText(name);
  return value && label ? { value, label } : undefined;
}

async function fetchCountryOptions(): Promise<Option[]> {
  try {
    return readList(unwrapData(await App.country()), readCountryOption);
  } catch (error) {
    // A failure is logged and becomes an empty list, so the component gets no rows instead of an
    // error.
    console.warn('🌎 Error loading countries:', readFailure(error).message);
    return [];
  }
}

interface Props {
  value?: Option | null;
  onChange?: (country: Option) => void;
}

/**
 * `value` feeds only the hint under the field. The dropdown keeps its own pick and is not set from
 * here.
 */
export function ContrySelectionModal({ value, onChange }: Props) {
  const strings = useStrings();
  const { data: options = [] } = useLoad(['country-options'], fetchCountryOptions);
  return (
    <FieldFrame hint={value ? fill(strings.selectedOption, { label: value.label }) : undefined}>
      <CustomDropdown2 options={options} onSelect={(country) => onChange?.(country)} />
    </FieldFrame>
  );
}
