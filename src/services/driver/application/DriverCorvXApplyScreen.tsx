/*
 * Builds the driver's application form as a numbered list of sections. Values, rules, errors and
 * sending live in `useRideApplication`; the screen reads them from there and hands `form` and
 * `change` down to each section. The chosen type and the market's rules decide which sections
 * exist, and steps are numbered after that choice. Field problems are handed over once, around all
 * sections, instead of being passed to each input.
 */
import type { ReactNode } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { ApplicationScreen } from '@/services/driver/ApplicationScreen';
import { applicationStrings } from '@/services/driver/applicationStrings';
import { ConfirmCard } from '@/services/driver/ConfirmCard';
import { LocationButton } from '@/services/driver/LocationButton';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { StyleSheet } from '@/ui/primitives';

import { ApplicationDocuments } from './ApplicationDocuments';
import { ApplicationFields } from './ApplicationFields';
import { useDocLabel } from './DocumentRows';
import { rideApplicationStrings } from './rideApplicationStrings';
import { rideFormStrings } from './rideFormStrings';
import { useRideApplication } from './useRideApplication';

/** Applies to drive rides, or corrects and renews an application. */
export function DriverCorvXApplyScreen() {
  // Undefined when the member applies for the first time; otherwise the application to correct or
  // renew, which also goes to the hook as its starting point.
  const { application } = useRouteParams(screens.driverCorvXApply);
  const strings = usePack(rideFormStrings);
  const shared = usePack(applicationStrings);
  const { dxSection } = usePack(rideApplicationStrings);
  const rideStrings = usePack(corvXStrings);
  const applying = useRideApplication(application);
  // `area` is the place found in this session and goes before the country code stored with the
  // application. With an `area` the button names its city and country, else the stored code, else
  // the call to use the location.
  const { form, change, area, error, types, rules, permitApplies, locating, sending } = applying;
  const labelOf = useDocLabel({ rules });
  // Private drivers give a driving licence alone instead of the full set of licences, confirm that
  // their insurance covers the rides, and fill in a criminal record section. Changing the type at
  // the top switches these parts at once.
  const isPrivate = form.type === 'PRIVATE';
  // The pair that each group of fields and the confirmation need, spread into them so that they
  // write to the same form.
  const typed = { form, change };

  // A section that doesn't apply becomes `false` and is filtered out before numbering, so steps
  // have no gaps. Without a permit, documents are step 7 for most types; for a private driver the
  // record section comes in as step 7 and documents move to step 8. `permitApplies` adds one more
  // step before them.
  const sections = [
    {
      title: strings.typeTitle,
      content: (
        <FieldFrame field="type" style={styles.frame}>
          <BrandSegmented
            options={types.map((value) => ({ value, label: rideStrings[`t_${value}`] }))}
            value={form.type}
            onChange={(type) => change({ type })}
          />
        </FieldFrame>
      ),
    },
    {
      title: strings.areaTitle,
      content: (
        <FieldFrame field="area" style={styles.frame}>
          <LocationButton
            title={
              area
                ? `${area.city ?? ''} (${area.countryCode})`
                : application?.countryCode || shared.useLocation
            }
            hint={area ? shared.updateArea : strings.areaHint}
            isSet={area !== undefined || Boolean(application?.countryCode)}
            busy={locating.busy}
            onPress={locating.submit}
          />
        </FieldFrame>
      ),
    },
    { title: shared.detailsTitle, content: <ApplicationFields {...typed} group="details" /> },
    {
      title: strings.licenseTitle,
      content: <ApplicationFields {...typed} group={isPrivate ? 'drivingLicense' : 'licenses'} />,
    },
    { title: strings.vehicleTitle, content: <ApplicationFields {...typed} group="vehicle" /> },
    {
      title: strings.insuranceTitle,
      content: (
        <ApplicationFields {...typed} group="insurance">
          {isPrivate && (
            <FieldFrame field="insuranceCoversRideHailing" style={styles.frame}>
              <Checkbox
                label={strings.covers}
                checked={form.insuranceCoversRideHailing}
                onChange={(insuranceCoversRideHailing) => change({ insuranceCoversRideHailing })}
              />
            </FieldFrame>
          )}
        </ApplicationFields>
      ),
    },
    isPrivate && {
      title: strings.recordTitle,
      content: <ApplicationFields {...typed} group="record" />,
    },
    permitApplies && {
      title: labelOf('LOCAL_PERMIT'),
      content: <ApplicationFields {...typed} group="permit" issuerHint={rules?.localPermit?.issuerHint} />,
    },
    {
      title: strings.documentsTitle,
      content: <ApplicationDocuments application={application} applying={applying} />,
    },
    {
      title: shared.confirmTitle,
      content: <ConfirmCard {...typed} terms={strings.terms} />,
    },
  ].filter((section) => section !== false);

  // Sections are keyed by title, not by step: when a section above appears or goes, those below
  // change their number but keep their identity, so React doesn't rebuild their inputs and drop
  // the focus. This needs titles that differ from each other, including the permit's, which may
  // come from the market.
  return (
    <ApplicationScreen
      eyebrow={dxSection}
      title={strings.title}
      sent={application}
      error={error}
      sending={sending}
    >
      <FieldProblems value={applying.fields.shown}>
        {sections.map(({ title, content }, index) => (
          <Section key={title} step={index + 1} title={title}>
            {content}
          </Section>
        ))}
      </FieldProblems>
    </ApplicationScreen>
  );
}

/**
 * `step` is the number shown, counted from 1, not the index in the list.
 */
function Section({ step, title, children }: { step: number; title: string; children: ReactNode }) {
  const strings = usePack(applicationStrings);
  return (
    <>
      <SectionTitle eyebrow={fill(strings.step, { n: step })} title={title} />
      {children}
    </>
  );
}

const styles = StyleSheet.create({ frame: { marginTop: 0 } });
