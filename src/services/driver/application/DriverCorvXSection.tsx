/*
 * Shows where a member stands as a driver: an invitation to apply, or the application with its
 * status, refusals, vehicle, documents and next step. The status picks the headline, while the
 * next step weighs the status together with the expiry dates. Each button leads to the same form
 * through `openForm`, which passes the application along so that the form can start from it.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { Plate } from '@/services/rides/Plate';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Divider } from '@/ui/Divider';
import type { IconName } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import type { Tone } from '@/ui/theme/tones';

import { applicationExpiries } from './applicationExpiries';
import type { CorvXApplication } from './CorvXApplication';
import { worstExpiry } from './days';
import { DocumentRows, ExpiryRows, useDocLabel } from './DocumentRows';
import { rideApplicationStrings } from './rideApplicationStrings';

/**
 * Without an application the form opens for a first request; with one it opens to correct or renew
 * it.
 */
const openForm = (application?: CorvXApplication) => navigate(screens.driverCorvXApply, { application });

/**
 * The press handler calls `openForm` with no argument, so nothing the button may pass on can be
 * taken for an application.
 */
function Invitation() {
  const strings = usePack(rideApplicationStrings);
  return (
    <FramedCard style={styles.card}>
      <Typography variant="eyebrow" color="redText">
        {strings.dxSection}
      </Typography>
      <Typography role="heading" variant="title">
        {strings.dxPitch}
      </Typography>
      <Typography>{strings.dxPitchText}</Typography>
      <BigButton icon="arrow-right" title={strings.dxApply} onPress={() => openForm()} />
    </FramedCard>
  );
}

/**
 * Without `text` the notice has a title alone, as for an approved application or a refusal that
 * came without a reason.
 */
interface StatusLook {
  icon: IconName;
  tone: Tone;
  title: string;
  text?: string;
}

function useStatusLook({ status, rejectReason }: CorvXApplication): StatusLook {
  const strings = usePack(rideApplicationStrings);
  // PENDING isn't listed: it shares the fallback with any status the app doesn't know, so an
  // unknown one reads as under review. A suspension without a reason gets a general text in its
  // place.
  const looks: Partial<Record<string, StatusLook>> = {
    APPROVED: { icon: 'check-circle', tone: 'success', title: strings.dxApproved },
    REJECTED: { icon: 'alert-triangle', tone: 'danger', title: strings.dxRejected, text: rejectReason },
    SUSPENDED: {
      icon: 'slash',
      tone: 'danger',
      title: strings.dxSuspended,
      text: rejectReason ?? strings.dxSuspendedText,
    },
    EXPIRED: { icon: 'alert-octagon', tone: 'danger', title: strings.dxBlocked, text: strings.dxBlockedText },
  };
  return (
    looks[status] ?? { icon: 'clock', tone: 'accent', title: strings.dxPending, text: strings.dxPendingText }
  );
}

/** What the driver has to do next, if anything. */
function NextAction({ application }: { application: CorvXApplication }) {
  const { dxFix, dxUpdateDocs } = usePack(rideApplicationStrings);
  const { status } = application;
  // One date is enough to set this: the most pressing expiry among the documents decides for the
  // whole application.
  const worst = worstExpiry(applicationExpiries(application).map(({ date }) => date));
  const open = () => openForm(application);

  // A refusal goes first, because the application has to be corrected and sent again whatever its
  // dates say; an expiry would otherwise change the button's text.
  if (status === 'REJECTED') return <BigButton icon="edit-2" title={dxFix} onPress={open} />;
  // Dates count for other statuses too, so a pending application with a document about to expire
  // also gets this button. `worst` may be missing when there is nothing to compare, and that
  // doesn't ask for an update.
  if (['SUSPENDED', 'EXPIRED'].includes(status) || (worst && worst !== 'ok')) {
    // With a month's notice the button stays in quiet colours; otherwise it is red. For an
    // approved driver, 'soon30' gives the quiet button, 'soon7' or 'expired' the red one, and 'ok'
    // the small one below.
    const isCalm = worst === 'soon30';
    return (
      <BigButton
        icon="upload"
        title={dxUpdateDocs}
        color={isCalm ? P.surface : P.red}
        textColor={isCalm ? P.ink : P.onRed}
        onPress={open}
      />
    );
  }
  // An approved driver with nothing urgent can still open the form, by a less prominent button.
  // Any other status gives `false`, which React draws as nothing: a pending application in good
  // order has no action.
  return status === 'APPROVED' && <BrandButton small variant="ghost" title={dxUpdateDocs} onPress={open} />;
}

function Application({ application }: { application: CorvXApplication }) {
  const strings = usePack(rideApplicationStrings);
  const rideStrings = usePack(corvXStrings);
  const look = useStatusLook(application);
  const labelOf = useDocLabel(application);
  const { type, vehicleModel, vehicleYear, vehicleColor, licenseMunicipality, licenseNumber } = application;
  // Refused documents get a card of their own with the reasons, since the list further down gives
  // just the status. The card is left out when there are none, and this can differ from the
  // application's own status.
  const rejected = application.documents.filter(({ status }) => status === 'REJECTED');

  return (
    <>
      <Typography variant="eyebrow" color="redText">
        {strings.dxSection}
      </Typography>
      <Notice
        icon={look.icon}
        tone={look.tone}
        title={`${look.title} · ${rideStrings[`t_${type}`]}`}
        message={look.text}
      />
      {rejected.length > 0 && (
        <FramedCard>
          {rejected.map(({ kind, rejectReason = '—' }) => (
            <Typography key={kind} color="redText">
              {`${labelOf(kind)} — ${fill(strings.dxDocRejected, { reason: rejectReason })}`}
            </Typography>
          ))}
        </FramedCard>
      )}
      <FramedCard style={styles.card}>
        <View style={styles.vehicle}>
          <View style={styles.texts}>
            <Typography variant="heading">
              {dotted(vehicleModel, vehicleYear && String(vehicleYear), vehicleColor)}
            </Typography>
            <Typography variant="caption">{dotted(licenseMunicipality, licenseNumber)}</Typography>
          </View>
          <Plate plate={application.plate} />
        </View>
        <Divider />
        <Typography variant="eyebrow">{strings.dxDocsState}</Typography>
        <DocumentRows application={application} />
        <Divider />
        <Typography variant="eyebrow">{strings.dxExpiries}</Typography>
        <ExpiryRows application={application} />
      </FramedCard>
      <NextAction application={application} />
    </>
  );
}

interface Props {
  /**
   * Null and undefined both mean there is no application to show; `loading` tells whether that is
   * already certain.
   */
  application: CorvXApplication | null | undefined;
  loading: boolean;
}

/** Where a member's application to drive rides stands. */
export function DriverCorvXSection({ application, loading }: Props) {
  // Comes before the check of `loading`, so an application already at hand stays on screen while
  // it is fetched again.
  if (application) return <Application application={application} />;
  // Nothing is drawn until the answer is known, or a driver who has applied would briefly be
  // invited to apply.
  return loading ? null : <Invitation />;
}

const styles = StyleSheet.create({
  card: { gap: 8 },
  vehicle: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  texts: { flex: 1, minWidth: 140 },
});
