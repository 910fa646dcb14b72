/*
 * Renders a list of field descriptions as text inputs for a form whose values the caller holds.
 * Typed text goes through the filter in `KEPT` for that keyboard, if there is one, and then to
 * `onChange` with the field's name.
 */
import type { KeyboardTypeOptions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { cleanAmountInput, isUnclearPrice, typedDigits } from '@/lib/amount';
import { priceStrings } from '@/market/product/priceStrings';
import { BrandField } from '@/ui/inputs/BrandField';

/**
 * `name` is the React key, the input's `field` and the index into `values`, so it must not occur
 * twice in a list.
 */
export interface HostField<Name extends string> {
  name: Name;
  label: string;
  max: number;
  keyboard?: KeyboardTypeOptions;
  multiline?: boolean;
  /** Every letter is a capital. */
  upper?: boolean;
  required?: boolean;
}

interface Props<Name extends string> {
  fields: readonly HostField<Name>[];
  values: Record<Name, string>;
  onChange: (name: Name, value: string) => void;
}

/** What a field keeps of a keystroke, whichever digits the keyboard has. */
const KEPT: Partial<Record<KeyboardTypeOptions, (typed: string) => string>> = {
  'number-pad': typedDigits,
  'decimal-pad': cleanAmountInput,
};

/** The texts of a host's form, inside its `FieldProblems`. */
export function HostFields<Name extends string>({ fields, values, onChange }: Props<Name>) {
  // The filter's result is taken with `??`, not `||`: an empty string from a filter has to stay
  // empty, or the rejected text would come back in.
  const { priceUnclear } = usePack(priceStrings);
  return fields.map(({ name, label, max, keyboard, multiline, upper, required }) => (
    <BrandField
      key={name}
      field={name}
      required={required}
      label={label}
      maxLength={max}
      keyboardType={keyboard}
      multiline={multiline}
      autoCapitalize={upper ? 'characters' : keyboard === 'email-address' ? 'none' : 'sentences'}
      value={values[name]}
      error={keyboard === 'decimal-pad' && isUnclearPrice(values[name]) ? priceUnclear : undefined}
      onChangeText={(typed) => onChange(name, (keyboard && KEPT[keyboard]?.(typed)) ?? typed)}
    />
  ));
}
