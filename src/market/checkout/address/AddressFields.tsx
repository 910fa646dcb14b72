/*
 * Draws the inputs of the address form and sends every change back to the editor, keeping no state
 * here. Plain texts share one binding, while the country, the region and the calling code have
 * controls of their own. What is shown depends on the editor's data: a failed country list gives
 * way to a retry, and the region appears for countries that have regions.
 */
import { typedDigits } from '@/lib/amount';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FormDropdownSelector } from '@/ui/inputs/FormDropdownSelector';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { brand } from '@/ui/theme/brand';

import { addressStrings } from './addressStrings';
import { Field } from './Field';
import { useAddressForm } from './useAddressForm';

/**
 * Counts digits alone, since the plus sign is drawn as text before the input and is not part of
 * the value.
 */
const LONGEST_CALLING_CODE = 4;

/**
 * Each name serves three times: as a key of the form, as a key of the strings and as the field's
 * name for its problems. A new one has to exist in all three.
 */
type TextName = 'firstName' | 'lastName' | 'address' | 'city' | 'PostalCode' | 'phoneNumber';

export function AddressFields({ editor }: { editor: ReturnType<typeof useAddressForm> }) {
  const strings = usePackWithoutArabic(addressStrings);
  // Picking a country goes through chooseCountry and not through edit, because it touches more
  // than one value: the region belongs to the old country, and the prefix may change.
  const { form, countries, edit, chooseCountry } = editor;
  // Empty before a country is chosen and for countries without regions; the required region field
  // is then not rendered at all.
  const regions = form.country?.State ?? [];
  // Gives a Field what it needs for one text: bind('city') shows form.city under strings.city, and
  // typing "Milan" calls edit({ city: 'Milan' }). Props written after the spread add to these or
  // override them.
  const bind = (name: TextName) => ({
    label: strings[name],
    field: name,
    value: form[name],
    onChangeText: (text: string) => edit({ [name]: text }),
  });

  return (
    <View style={styles.fields}>
      <View style={styles.pair}>
        <Field {...bind('firstName')} half autoComplete="given-name" />
        <Field {...bind('lastName')} half autoComplete="family-name" />
      </View>
      <Field {...bind('address')} autoComplete="street-address" />
      <FieldFrame required field="country" label={strings.country}>
        {countries.status === 'failed' ? (
          <Notice tone="warning" message={strings.countriesFailed}>
            <TextButton title={strings.retry} onPress={() => void countries.reload()} />
          </Notice>
        ) : (
          <FormDropdownSelector
            label={strings.country}
            items={countries.data ?? []}
            selected={form.country}
            onValueChange={chooseCountry}
          />
        )}
      </FieldFrame>
      {regions.length > 0 && (
        <FieldFrame required field="region" label={strings.region}>
          <FormDropdownSelector
            label={strings.region}
            items={regions}
            selected={form.region}
            onValueChange={(region) => edit({ region })}
          />
        </FieldFrame>
      )}
      <View style={styles.pair}>
        <Field {...bind('city')} half />
        <Field {...bind('PostalCode')} half autoCapitalize="characters" autoComplete="postal-code" />
      </View>
      <Field
        {...bind('phoneNumber')}
        prefix={
          <>
            <Text style={cs.name}>+</Text>
            <TextInput
              accessibilityLabel={strings.phoneCode}
              keyboardType="phone-pad"
              maxLength={LONGEST_CALLING_CODE}
              value={form.phoneCode}
              onChangeText={(typed) => edit({ phoneCode: typedDigits(typed) })}
              style={[brand.input, styles.phoneCode]}
            />
          </>
        }
        keyboardType="phone-pad"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  fields: { marginTop: -14 },
  pair: { flexDirection: 'row', gap: 12 },
  phoneCode: { width: 72 },
});
