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

import { ApplicationDocuments } from './ApplicationDocuments';
import { ApplicationFields } from './ApplicationFields';
import { useDocLabel } from './DocumentRows';
import { rideApplicationStrings } from './rideApplicationStrings';
import { rideFormStrings } from './rideFormStrings';
import { useRideApplication } from './useRideApplication';

/** Applies to drive rides, or corrects and renews an application. */
export function DriverCorvXApplyScreen() {
  const { application } = useRouteParams(screens.driverCorvXApply);
  const strings = usePack(rideFormStrings);
  const shared = usePack(applicationStrings);
  const { dxSection } = usePack(rideApplicationStrings);
  const rideStrings = usePack(corvXStrings);
  const applying = useRideApplication(application);
  const { form, change, area, error, types, rules, permitApplies, locating, sending } = applying;
  const labelOf = useDocLabel({ rules });
  const isPrivate = form.type === 'PRIVATE';
  const fields = { form, change };

  const sections = [
    {
      title: strings.typeTitle,
      content: (
        <BrandSegmented
          options={types.map((value) => ({ value, label: rideStrings[`t_${value}`] }))}
          value={form.type}
          onChange={(type) => change({ type })}
        />
      ),
    },
    {
      title: strings.areaTitle,
      content: (
        <LocationButton
          title={
            area ? `${area.city ?? ''} (${area.countryCode})` : application?.countryCode || shared.useLocation
          }
          hint={area ? shared.updateArea : strings.areaHint}
          isSet={area !== undefined || Boolean(application?.countryCode)}
          busy={locating.busy}
          onPress={locating.submit}
        />
      ),
    },
    { title: shared.detailsTitle, content: <ApplicationFields {...fields} group="details" /> },
    {
      title: strings.licenseTitle,
      content: <ApplicationFields {...fields} group={isPrivate ? 'drivingLicense' : 'licenses'} />,
    },
    { title: strings.vehicleTitle, content: <ApplicationFields {...fields} group="vehicle" /> },
    {
      title: strings.insuranceTitle,
      content: (
        <ApplicationFields {...fields} group="insurance">
          {isPrivate && (
            <Checkbox
              label={strings.covers}
              checked={form.insuranceCoversRideHailing}
              onChange={(insuranceCoversRideHailing) => change({ insuranceCoversRideHailing })}
            />
          )}
        </ApplicationFields>
      ),
    },
    isPrivate && {
      title: strings.recordTitle,
      content: <ApplicationFields {...fields} group="record" />,
    },
    permitApplies && {
      title: labelOf('LOCAL_PERMIT'),
      content: <ApplicationFields {...fields} group="permit" issuerHint={rules?.localPermit?.issuerHint} />,
    },
    {
      title: strings.documentsTitle,
      content: <ApplicationDocuments application={application} applying={applying} />,
    },
    {
      title: shared.confirmTitle,
      content: <ConfirmCard {...fields} terms={strings.terms} />,
    },
  ].filter((section) => section !== false);

  return (
    <ApplicationScreen
      eyebrow={dxSection}
      title={strings.title}
      isAgain={Boolean(application)}
      error={error}
      sending={sending}
    >
      {sections.map(({ title, content }, index) => (
        <Section key={title} step={index + 1} title={title}>
          {content}
        </Section>
      ))}
    </ApplicationScreen>
  );
}

function Section({ step, title, children }: { step: number; title: string; children: ReactNode }) {
  const strings = usePack(applicationStrings);
  return (
    <>
      <SectionTitle eyebrow={fill(strings.step, { n: step })} title={title} />
      {children}
    </>
  );
}
