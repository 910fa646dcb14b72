/*
 * Draws the text and day inputs of one form section from a table. The caller names a group,
 * `GROUPS` lists its fields in display order, and each entry's name serves as form key, label key
 * and field name at once. Typed text goes straight up through `change` as a patch of one key, so
 * the form's state stays with the caller.
 */
import type { ReactNode } from 'react';
import type { KeyboardTypeOptions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet } from '@/ui/primitives';

import { maskDay, type RideForm } from './rideForm';
import { rideFormStrings } from './rideFormStrings';

const MAX_LENGTH = 80;
/**
 * The length of a full day such as "31/12/2030": two, two and four digits with two slashes.
 */
const DAY_LENGTH = 10;

/**
 * The form's keys that hold text, so `value` and `strings[name]` type-check for each input. `type`
 * has to be taken out by name: a union of string literals also extends `string`, yet it is chosen
 * from a list and not typed.
 */
type TextName = {
  [Name in keyof RideForm]: RideForm[Name] extends string ? (Name extends 'type' ? never : Name) : never;
}[keyof RideForm];

/**
 * `isDay` outranks `keyboard`: a day gets the number pad, the shorter length and the mask. `caps`
 * is just a request to the keyboard, and the text is passed on as typed.
 */
interface FieldKind {
  name: TextName;
  isDay?: boolean;
  caps?: boolean;
  keyboard?: KeyboardTypeOptions;
}

/**
 * Kept apart because it is used twice: as a section of its own and as the end of `licenses`.
 */
const DRIVING_LICENSE: FieldKind[] = [
  { name: 'drivingLicenseNumber', caps: true },
  { name: 'drivingLicenseExpiry', isDay: true },
];

/**
 * `satisfies` checks each entry but keeps the literal keys, so `group` accepts these names and no
 * other string.
 */
const GROUPS = {
  details: [{ name: 'fullName' }, { name: 'phone', keyboard: 'phone-pad' }],
  licenses: [
    { name: 'licenseNumber', caps: true },
    { name: 'licenseMunicipality' },
    { name: 'licenseExpiry', isDay: true },
    { name: 'kbNumber', caps: true },
    { name: 'kbExpiry', isDay: true },
    ...DRIVING_LICENSE,
  ],
  drivingLicense: DRIVING_LICENSE,
  vehicle: [
    { name: 'plate', caps: true },
    { name: 'vehicleModel' },
    { name: 'vehicleColor' },
    { name: 'vehicleYear', keyboard: 'number-pad' },
    { name: 'seats', keyboard: 'number-pad' },
  ],
  insurance: [
    { name: 'insuranceCompany' },
    { name: 'insurancePolicy', caps: true },
    { name: 'insuranceExpiry', isDay: true },
  ],
  record: [
    { name: 'criminalRecordIssuedAt', isDay: true },
    { name: 'criminalRecordIssuer' },
    { name: 'criminalRecordNumber', caps: true },
  ],
  permit: [
    { name: 'localPermitNumber', caps: true },
    { name: 'localPermitIssuer' },
    { name: 'localPermitExpiry', isDay: true },
  ],
} satisfies Record<string, FieldKind[]>;

interface Props {
  group: keyof typeof GROUPS;
  form: RideForm;
  change: (values: Partial<RideForm>) => void;
  /** Who gives the local permit, where the market says so. */
  issuerHint?: string;
  /** Below the fields. */
  children?: ReactNode;
}

/** The texts and days of one section. */
export function ApplicationFields({ group, form, change, issuerHint, children }: Props) {
  const strings = usePack(rideFormStrings);
  // Widened to `FieldKind`, as the literal entries differ in shape and a flag missing from some
  // couldn't be destructured.
  const kinds: readonly FieldKind[] = GROUPS[group];
  return (
    <FramedCard style={styles.card}>
      {kinds.map(({ name, isDay, caps, keyboard }) => (
        <BrandField
          key={name}
          field={name}
          label={strings[name]}
          placeholder={isDay ? '31/12/2030' : name === 'localPermitIssuer' ? issuerHint : undefined}
          autoCorrect={false}
          autoCapitalize={caps ? 'characters' : 'sentences'}
          keyboardType={isDay ? 'number-pad' : keyboard}
          maxLength={isDay ? DAY_LENGTH : MAX_LENGTH}
          value={form[name]}
          onChangeText={(typed) => change({ [name]: isDay ? maskDay(typed) : typed })}
        />
      ))}
      {children}
    </FramedCard>
  );
}

const styles = StyleSheet.create({ card: { gap: 12 } });
