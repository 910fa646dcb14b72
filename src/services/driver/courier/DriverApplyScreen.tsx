/*
 * Draws the courier application as five numbered sections inside a shared application frame. One
 * call of `useCourierForm` holds all the state, and its whole result is spread into the sections,
 * which keep none of their own. What is typed or tapped goes back through `change`, `locating` or
 * `documents`, and the next render shows the result. The chosen vehicle decides whether licence,
 * plate and insurance are asked for and which document tiles appear.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { ApplicationScreen } from '@/services/driver/ApplicationScreen';
import { applicationStrings } from '@/services/driver/applicationStrings';
import { ConfirmCard } from '@/services/driver/ConfirmCard';
import { DocumentTile } from '@/services/driver/documents/DocumentTile';
import { driverHomeStrings } from '@/services/driver/home/driverHomeStrings';
import { LocationButton } from '@/services/driver/LocationButton';
import { Chip } from '@/ui/buttons/Chip';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import type { IconName } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { type CourierDoc, docsFor, isMotorized } from './courierForm';
import { courierFormStrings } from './courierFormStrings';
import { useCourierForm } from './useCourierForm';
import { VEHICLE_ICONS, VEHICLES } from './vehicles';

/**
 * The radius that a new form starts with, 5, is one of these; without it among them no segment
 * would match at first.
 */
const DISTANCES_KM = [3, 5, 10, 15];

/**
 * Keyed by `CourierDoc`, so a kind added to `COURIER_DOCS` does not compile until it has an icon
 * here.
 */
const DOC_ICONS: Record<CourierDoc, IconName> = {
  ID_FRONT: 'credit-card',
  ID_BACK: 'credit-card',
  SELFIE: 'user',
  LICENSE: 'file-text',
};

/**
 * Taken from the hook itself, so that the sections follow whatever it returns and can be given all
 * of it by a spread.
 */
type Applying = ReturnType<typeof useCourierForm>;

/**
 * One choice out of `VEHICLES`, told to screen readers as a radio group. A press changes the
 * vehicle alone: papers typed for a scooter are not cleared by choosing a bike, they are only left
 * out of what is sent.
 */
function Vehicles({ form, change }: Applying) {
  const names = usePack(zibboDriveStrings);
  return (
    <View role="radiogroup" style={styles.grid}>
      {VEHICLES.map((vehicle) => (
        <Chip
          key={vehicle}
          role="radio"
          aria-checked={vehicle === form.vehicle}
          selected={vehicle === form.vehicle}
          icon={VEHICLE_ICONS[vehicle]}
          label={names[`v_${vehicle}`]}
          onPress={() => change({ vehicle })}
          style={styles.vehicle}
        />
      ))}
    </View>
  );
}

/**
 * The place and the distance are set in different ways: the button starts `locating`, which reads
 * the device's position and puts the area into the form, while the radius is changed directly. An
 * area with the city Rome and the code IT is titled "Rome (IT)"; without an area the button asks
 * for the location.
 */
function Area({ form, change, locating }: Applying) {
  const strings = usePack(courierFormStrings);
  const shared = usePack(applicationStrings);
  const { area, radiusKm } = form;
  return (
    <>
      <FieldFrame field="area" style={styles.frame}>
        <LocationButton
          title={area ? `${area.city} (${area.countryCode})` : shared.useLocation}
          hint={area ? shared.updateArea : strings.areaHint}
          isSet={area !== undefined}
          busy={locating.busy}
          onPress={locating.submit}
        />
      </FieldFrame>
      <Typography variant="strong">{strings.distance}</Typography>
      <BrandSegmented
        options={DISTANCES_KM.map((value) => ({ value, label: `${value} km` }))}
        value={radiusKm}
        onChange={(value) => change({ radiusKm: value })}
      />
    </>
  );
}

/**
 * The `field` names are the keys that `courierFormProblems` returns, so a renamed one would part a
 * problem from its input. The last three inputs appear under the same `isMotorized` test that
 * makes their problems possible; with a different test a problem could block the sending without
 * an input on screen to show it.
 */
function Details({ form, change }: Applying) {
  const strings = usePack(courierFormStrings);
  return (
    <FramedCard style={styles.card}>
      <BrandField
        required
        field="fullName"
        label={strings.fullName}
        placeholder="Maria Rossi"
        autoCapitalize="words"
        value={form.fullName}
        onChangeText={(fullName) => change({ fullName })}
      />
      <BrandField
        required
        field="phone"
        label={strings.phone}
        placeholder="+39 333 123 4567"
        keyboardType="phone-pad"
        value={form.phone}
        onChangeText={(phone) => change({ phone })}
      />
      {isMotorized(form) && (
        <>
          <BrandField
            required
            field="licenseNumber"
            label={strings.license}
            placeholder="U1234567X"
            autoCapitalize="characters"
            value={form.licenseNumber}
            onChangeText={(licenseNumber) => change({ licenseNumber })}
          />
          <BrandField
            required
            field="plate"
            label={strings.plate}
            placeholder="AB123CD"
            autoCapitalize="characters"
            value={form.plate}
            onChangeText={(plate) => change({ plate })}
          />
          <FieldFrame field="insured" style={styles.frame}>
            <Checkbox
              label={strings.insured}
              checked={form.insured}
              onChange={(insured) => change({ insured })}
            />
          </FieldFrame>
        </>
      )}
    </FramedCard>
  );
}

/**
 * The tiles come from `docsFor`, the list that the check uses too: three for a bike, four with the
 * licence for a car. A document counts as given when it is on file or picked now, so a correction
 * need not bring every photo again. All tiles share one frame because a lacking document is
 * reported for `documents` as a whole, not for its kind.
 */
function Documents({ form, documents, onFile }: Applying) {
  const strings = usePack(courierFormStrings);
  return (
    <FieldFrame field="documents" style={styles.frame}>
      <Typography color="mute" style={styles.about}>
        {strings.documentsText}
      </Typography>
      <View style={styles.grid}>
        {docsFor(form).map((kind) => (
          <DocumentTile
            key={kind}
            icon={DOC_ICONS[kind]}
            label={strings[`doc_${kind}`]}
            hint={strings[`hint_${kind}`]}
            photo={documents.photos[kind]}
            isOnFile={onFile.includes(kind)}
            onPick={(source) => void documents.pick(kind, source)}
          />
        ))}
      </View>
    </FieldFrame>
  );
}

/** Applies to deliver as a courier, or corrects an application. */
export function DriverApplyScreen() {
  // Set when an earlier application is being corrected, undefined for a first one.
  const { driver } = useRouteParams(screens.driverApply);
  const strings = usePack(courierFormStrings);
  const shared = usePack(applicationStrings);
  const { eyebrow } = usePack(driverHomeStrings);
  const applying = useCourierForm(driver);
  const { form, fields, change, error, sending } = applying;
  // Serves four of the five sections; the documents have a wording of their own and fill in their
  // number themselves.
  const step = (n: number) => fill(shared.step, { n });

  return (
    <ApplicationScreen
      eyebrow={eyebrow}
      title={strings.driverApplication}
      sent={driver}
      error={error}
      sending={sending}
    >
      <FieldProblems value={fields.shown}>
        <SectionTitle eyebrow={step(1)} title={strings.vehicleTitle} />
        <Vehicles {...applying} />
        <SectionTitle eyebrow={step(2)} title={strings.areaTitle} />
        <Area {...applying} />
        <SectionTitle eyebrow={step(3)} title={shared.detailsTitle} />
        <Details {...applying} />
        <SectionTitle eyebrow={fill(strings.stepPrivate, { n: 4 })} title={strings.documentsTitle} />
        <Documents {...applying} />
        <SectionTitle eyebrow={step(5)} title={shared.confirmTitle} />
        <ConfirmCard terms={strings.terms} form={form} change={change} />
      </FieldProblems>
    </ApplicationScreen>
  );
}

/**
 * Two vehicle chips at 45% fit in a row beside the gap and grow to fill it; a third would not, so
 * the four vehicles stand two by two.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  // The frames stand in gaps already.
  frame: { marginTop: 0 },
  about: { marginBottom: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  vehicle: { flexGrow: 1, flexBasis: '45%', minHeight: 56 },
});
