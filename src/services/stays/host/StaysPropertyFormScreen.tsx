/*
 * Lays out the form for a new property or for changes to one. `usePropertyForm` owns the values,
 * photos, proof, problems and saving; this screen describes the inputs and passes what the user
 * does back to it. The texts come in five groups from `useFields`, with the other controls placed
 * between them. The choices of type and amenity, and the least number of photos, come from the
 * `app` of the route. The map position is picked in a sheet that lies over the form.
 */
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
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { RequiredMark } from '@/ui/inputs/RequiredMark';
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

/**
 * Ties the names to those of the form, so a misspelt field does not compile.
 */
type Fields = HostField<PropertyTextName>[];

/**
 * The texts are split where another control stands between them: the type after `name`, a help
 * text after `codes`, the position after `place` and the amenities after `numbers`. Moving a field
 * to another group moves it on the screen.
 */
function useFields(): Record<'name' | 'codes' | 'place' | 'numbers' | 'rules', Fields> {
  const strings = usePack(hostStrings);
  const { description, searchCity, houseRules } = usePack(staysStrings);
  // `max` counts characters and does not limit the value: 2 lets `maxGuests` reach 99, and 9
  // leaves room for a price like 999999.99. The keyboard matters beyond its look, since
  // `HostFields` filters what is typed for `number-pad` and `decimal-pad`. The two times use
  // `numbers-and-punctuation`, which has no filter, so their text arrives as typed, with 5
  // characters for one like 15:00.
  return {
    name: [{ name: 'name', label: strings.propName, max: 120, required: true }],
    codes: [
      { name: 'countryCode', label: strings.countryCode, max: 2, upper: true, required: true },
      { name: 'registrationCode', label: strings.regCode, max: 64, upper: true },
    ],
    place: [
      { name: 'description', label: description, max: 5000, multiline: true, required: true },
      { name: 'address', label: strings.street, max: 200, required: true },
      { name: 'city', label: searchCity, max: 120, required: true },
      { name: 'region', label: strings.region, max: 64 },
      { name: 'postalCode', label: strings.postalCode, max: 16, keyboard: 'numbers-and-punctuation' },
      { name: 'timezone', label: strings.timezone, max: 64, required: true },
    ],
    numbers: [
      { name: 'maxGuests', label: strings.maxGuests, max: 2, keyboard: 'number-pad', required: true },
      { name: 'bedrooms', label: strings.bedrooms, max: 2, keyboard: 'number-pad', required: true },
      { name: 'beds', label: strings.beds, max: 3, keyboard: 'number-pad', required: true },
      { name: 'bathrooms', label: strings.bathrooms, max: 2, keyboard: 'number-pad', required: true },
      {
        name: 'pricePerNightEur',
        label: strings.pricePerNight,
        max: 9,
        keyboard: 'decimal-pad',
        required: true,
      },
      { name: 'cleaningFeeEur', label: strings.cleaningFee, max: 8, keyboard: 'decimal-pad', required: true },
      { name: 'minNights', label: strings.minNightsField, max: 3, keyboard: 'number-pad', required: true },
      {
        name: 'checkInFrom',
        label: strings.checkInFrom,
        max: 5,
        keyboard: 'numbers-and-punctuation',
        required: true,
      },
      {
        name: 'checkOutUntil',
        label: strings.checkOutUntil,
        max: 5,
        keyboard: 'numbers-and-punctuation',
        required: true,
      },
    ],
    rules: [{ name: 'houseRules', label: houseRules, max: 5000, multiline: true }],
  };
}

/** A new place to stay, or changes to one. Every save goes to the reviewers. */
export function StaysPropertyFormScreen() {
  // `property` is empty for a new place, and that decides the title, the warning about editing and
  // whether a proof can be on file.
  const { property, app } = useRouteParams(screens.staysPropertyForm);
  const strings = usePack(hostStrings);
  const guestStrings = usePack(staysStrings);
  const fields = useFields();
  const sheet = useSheet();
  // Called for new and existing properties alike. The open or closed sheet is the one piece of
  // state that stays outside it.
  const editing = usePropertyForm(property, app);
  const { form, newPhotos, proof, problems, saving } = editing;
  // A plain function that returns markup, not a component. A component defined here would be a new
  // type on each render, so React would mount its inputs anew and the one being typed in would
  // lose its focus. Every group gets the whole form as `values` and reads just the names it lists.
  const group = (name: keyof typeof fields) => (
    <HostFields fields={fields[name]} values={form} onChange={editing.setText} />
  );

  // Types and amenities without a text are shown by their code, so the server can add one before
  // the app has words for it. The strip lists kept photos first and new ones after them, and each
  // carries the removal that fits its origin: `dropKept` goes by address, `dropNew` by the photo
  // itself. The proof row can be on file and chosen at once, and then shows the choice.
  return (
    <BrandScreen
      eyebrow="Zwistay"
      title={property ? strings.editProperty : strings.addProperty}
      contentStyle={styles.content}
      sending={saving}
    >
      {property && <Notice tone="warning" message={strings.editWarning} />}
      <FieldProblems value={problems.shown}>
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
        <FieldFrame field="position" style={styles.frame}>
          <ListRow
            chevron
            title={form.position ? strings.positionSet : strings.pickPosition}
            badges={<RequiredMark />}
            leading={<Icon name="map-pin" color={P.redText} />}
            onPress={sheet.open}
            style={styles.position}
          />
        </FieldFrame>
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
        <FieldFrame
          required
          field="photos"
          label={fill(strings.photos, { n: editing.photoCount, min: app.minPhotos })}
          style={styles.frame}
        >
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
        </FieldFrame>
        <FieldFrame field="proof" style={styles.frame}>
          <DocRow
            label={strings.doc_RIGHT_TO_RENT}
            existing={property?.documents.includes('RIGHT_TO_RENT') ?? false}
            chosen={proof.photos.RIGHT_TO_RENT !== undefined}
            onPick={() => void proof.pick('RIGHT_TO_RENT')}
          />
        </FieldFrame>
      </FieldProblems>
      <BigButton title={strings.submit} loading={saving.busy} onPress={saving.submit} />
      <AddressSheet
        {...sheet.props}
        title={strings.pickPosition}
        near={form.position}
        onPick={(place) => {
          // Hands over the whole place, then closes the sheet. The position that the form holds
          // goes back into the sheet as `near`, so the next opening gets the current one.
          editing.setPlace(place);
          sheet.close();
        }}
      />
    </BrandScreen>
  );
}

/**
 * `bleed` widens its box by 16 on both sides, so the number has to equal the space beside the
 * content. With 16 on a screen 360 wide, the content takes 328 and the strip the full 360. If that
 * space changes, this has to change with it.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  // The frames stand in gaps already.
  frame: { marginTop: 0 },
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
