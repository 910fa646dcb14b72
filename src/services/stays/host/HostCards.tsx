/*
 * Draws the cards for a host's application and for a property, both with the state of their review
 * and a way to edit. The two share `Review`, which works on a status and a reject reason,
 * whichever of the two records they come from. `HostCard` opens the application form itself, while
 * `HostProperty` leaves that to its caller.
 */
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { StayHost } from '@/services/stays/HostApplication';
import { placeOf, type StayProperty } from '@/services/stays/StayProperty';
import { staysStrings } from '@/services/stays/staysStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { hostStrings } from './hostStrings';

/**
 * A status without a text of its own, under `h_` and its name, is shown as the raw code, so a new
 * one still appears. The reason is left out when empty.
 */
function Review({ status, rejectReason }: Pick<StayHost, 'status' | 'rejectReason'>) {
  const strings = usePack(hostStrings);
  const { reason } = usePack(staysStrings);
  return (
    <>
      <Typography variant="mono">{lookUp(strings, `h_${status}`) ?? status}</Typography>
      {rejectReason ? (
        <Typography color="redText">{fill(reason, { reason: rejectReason })}</Typography>
      ) : null}
    </>
  );
}

/**
 * The loaded host goes along to the form, which fills its fields from it. A suspended host gets no
 * button.
 */
export function HostCard({ host }: { host: StayHost }) {
  const strings = usePack(hostStrings);
  return (
    <Card style={styles.card}>
      <Typography variant="heading">{host.legalName}</Typography>
      <Review {...host} />
      {host.status !== 'SUSPENDED' && (
        <BrandButton
          small
          variant="ghost"
          title={strings.editApplication}
          style={styles.action}
          onPress={() => navigate(screens.staysHostApply, { host })}
        />
      )}
    </Card>
  );
}

interface PropertyProps {
  property: StayProperty;
  /** Missing while the host may not edit. */
  onEdit?: () => void;
}

/**
 * Two things can hide the button: a caller that passes no `onEdit`, and a property that is itself
 * suspended.
 */
export function HostProperty({ property, onEdit }: PropertyProps) {
  const strings = usePack(hostStrings);
  const { regShown } = usePack(staysStrings);
  const { name, registrationCode: code, status } = property;
  return (
    <Card style={styles.card}>
      <Typography variant="heading">{name}</Typography>
      <Typography>{dotted(placeOf(property), code && fill(regShown, { code }))}</Typography>
      <Review {...property} />
      {onEdit && status !== 'SUSPENDED' && (
        <BrandButton
          small
          variant="ghost"
          title={strings.editProperty}
          onPress={onEdit}
          style={styles.action}
        />
      )}
    </Card>
  );
}

const styles = StyleSheet.create({ card: { gap: 4, marginBottom: 12 }, action: { marginTop: 8 } });
