import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { AddressSheet } from '@/services/address/AddressSheet';
import { staysStrings } from '@/services/stays/staysStrings';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Icon } from '@/ui/icons/Icon';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { DocRow } from './DocRow';
import { type HostField, HostFields } from './HostFields';
import { hostStrings } from './hostStrings';
import { PhotoStrip } from './PhotoStrip';
import type { PropertyTextName } from './propertyForm';
import { usePropertyForm } from './usePropertyForm';

type Fields = HostField<PropertyTextName>[];

function useFields(): Record<'name' | 'codes' | 'place' | 'numbers' | 'rules', Fields> {
  const strings = usePack(hostStrings);
  const { description, searchCity, houseRules } = usePack(staysStrings);
  return {
    name: [{ name: 'name', label: strings.propName, max: 120 }],
    codes: [
      { name: 'countryCode', label: strings.countryCode, max: 2, upper: true },
      { name: 'registrationCode', label: strings.regCode, max: 64, upper: true },
    ],
    place: [
      { name: 'description', label: description, max: 5000, multiline: true },
      { name: 'address', label: strings.street, max: 200 },
      { name: 'city', label: searchCity, max: 120 },
      { name: 'region', label: strings.region, max: 64 },
      { name: 'postalCode', label: strings.postalCode, max: 16 },
      { name: 'timezone', label: strings.timezone, max: 64 },
    ],
    numbers: [
      { name: 'maxGuests', label: strings.maxGuests, max: 2, keyboard: 'number-pad' },
      { name: 'bedrooms', label: strings.bedrooms, max: 2, keyboard: 'number-pad' },
      { name: 'beds', label: strings.beds, max: 3, keyboard: 'number-pad' },
      { name: 'bathrooms', label: strings.bathrooms, max: 2, keyboard: 'number-pad' },
      { name: 'pricePerNightEur', label: strings.pricePerNight, max: 9, keyboard: 'decimal-pad' },
      { name: 'cleaningFeeEur', label: strings.cleaningFee, max: 8, keyboard: 'decimal-pad' },
      { name: 'minNights', label: strings.minNightsField, max: 3, keyboard: 'number-pad' },
      { name: 'checkInFrom', label: strings.checkInFrom, max: 5 },
      { name: 'checkOutUntil', label: strings.checkOutUntil, max: 5 },
    ],
    rules: [{ name: 'houseRules', label: houseRules, max: 5000, multiline: true }],
  };
}

/** A new place to stay, or changes to one. Every save goes to the reviewers. */
export function StaysPropertyFormScreen() {
  const { property, app } = useRouteParams(screens.staysPropertyForm);
  const strings = usePack(hostStrings);
  const guestStrings = usePack(staysStrings);
  const fields = useFields();
  const sheet = useSheet();
  const editing = usePropertyForm(property, app);
  const { form, newPhotos, proof, saving } = editing;
  const group = (name: keyof typeof fields) => (
    <HostFields fields={fields[name]} values={form.texts} onChange={editing.setText} />
  );

  return (
    <BrandScreen
      eyebrow="Zwistay"
      title={property ? strings.editProperty : strings.addProperty}
      contentStyle={styles.content}
      sending={saving}
    >
      {property && <Notice tone="warning" message={strings.editWarning} />}
      {group('name')}
      <FieldFrame label={strings.propType}>
        <View style={styles.bleed}>
          <BrandSegmented
            scroll
            style={styles.types}
            options={app.propertyTypes.map((value) => ({
              value,
              label: lookUp(guestStrings, `type_${value}`) ?? value,
            }))}
            value={form.type}
            onChange={editing.setType}
          />
        </View>
      </FieldFrame>
      {group('codes')}
      <Typography variant="caption">{strings.regHelp}</Typography>
      {group('place')}
      <ListRow
        chevron
        title={form.position ? strings.positionSet : strings.pickPosition}
        leading={<Icon name="map-pin" color={P.redText} />}
        onPress={sheet.open}
        style={styles.position}
      />
      {group('numbers')}
      <FieldFrame label={guestStrings.amenities}>
        <View style={styles.chips}>
          {app.amenities.map((code) => (
            <Chip
              key={code}
              selected={form.amenities.includes(code)}
              label={lookUp(guestStrings, `am_${code}`) ?? code}
              onPress={() => editing.toggleAmenity(code)}
            />
          ))}
        </View>
      </FieldFrame>
      {group('rules')}
      <Typography variant="strong">
        {fill(strings.photos, { n: form.keptPhotos.length + newPhotos.length, min: app.minPhotos })}
      </Typography>
      <PhotoStrip
        photos={[
          ...form.keptPhotos.map((url) => ({ uri: url, remove: () => editing.dropKept(url) })),
          ...newPhotos.map((photo) => ({ uri: photo.uri, remove: () => editing.dropNew(photo) })),
        ]}
      />
      <BrandButton
        small
        variant="secondary"
        icon="plus"
        title={strings.addPhotos}
        onPress={() => void editing.addPhotos()}
      />
      <DocRow
        label={strings.doc_RIGHT_TO_RENT}
        existing={property?.documents.includes('RIGHT_TO_RENT') ?? false}
        chosen={proof.photos.RIGHT_TO_RENT !== undefined}
        onPick={() => void proof.pick('RIGHT_TO_RENT')}
      />
      <BigButton title={strings.submit} loading={saving.busy} onPress={saving.submit} />
      <AddressSheet
        {...sheet.props}
        title={strings.pickPosition}
        near={form.position}
        onPick={(place) => {
          editing.setPlace(place);
          sheet.close();
        }}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  // The strip scrolls from edge to edge.
  bleed: { marginHorizontal: -16 },
  types: { paddingVertical: 0 },
  position: {
    paddingHorizontal: 12,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
