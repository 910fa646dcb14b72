/*
 * Draws the part of the driver home that depends on a courier's profile. `CourierBody` keeps
 * `work` for itself and passes the rest of its props to `Standing`, which chooses a view by
 * `profile.status`: a notice for a suspended, pending or rejected member, the online switch
 * otherwise. Apart from the suspended view, each of these also holds the vehicle card, whose edit
 * button opens the application form with the profile. No state is kept here; the switch and the
 * work arrive as finished elements.
 */
import type { ReactNode } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { DriverProfile } from '@/services/driver/courier/DriverProfile';
import { VEHICLE_ICONS, vehicleOf } from '@/services/driver/courier/vehicles';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { driverHomeStrings } from './driverHomeStrings';

/**
 * The profile travels as the `driver` parameter, so the form knows whose application it opens;
 * `CourierPitch` opens the same screen without one.
 */
const openForm = (driver: DriverProfile) => navigate(screens.driverApply, { driver });

function VehicleCard({ profile }: { profile: DriverProfile }) {
  const common = useStrings();
  const strings = usePack(driverHomeStrings);
  const vehicles = usePack(zibboDriveStrings);
  // One value picks both the icon and the `v_` string, so a vehicle added to `vehicleOf` needs an
  // entry in `VEHICLE_ICONS` and in the string pack.
  const vehicle = vehicleOf(profile.vehicle);
  return (
    <Card style={styles.vehicle}>
      <Icon name={VEHICLE_ICONS[vehicle]} color={P.redText} />
      <View style={styles.texts}>
        <Typography variant="strong">{`${vehicles[`v_${vehicle}`]} · ${profile.city}`}</Typography>
        <Typography variant="caption">{fill(strings.within, { n: profile.radiusKm })}</Typography>
      </View>
      <BrandButton small variant="ghost" title={common.edit} onPress={() => openForm(profile)} />
    </Card>
  );
}

interface StandingProps {
  profile: DriverProfile;
  onlineSwitch: ReactNode;
}

/** Where a member's application to deliver stands. */
function Standing({ profile, onlineSwitch }: StandingProps) {
  const strings = usePack(driverHomeStrings);
  const { status, rejectReason } = profile;

  // A suspended member gets neither the vehicle card nor the switch, so no path leads from here to
  // the form. A given `rejectReason` replaces the general text, as it does for a rejection.
  if (status === 'SUSPENDED')
    return (
      <Notice
        tone="danger"
        icon="slash"
        title={strings.suspendedTitle}
        message={rejectReason ?? strings.suspendedText}
      />
    );
  // The card stays while the application waits, so its details can still be edited.
  if (status === 'PENDING')
    return (
      <>
        <Notice tone="accent" icon="clock" title={strings.pendingTitle} message={strings.pendingText} />
        <VehicleCard profile={profile} />
      </>
    );
  if (status === 'REJECTED')
    return (
      <>
        <Notice
          tone="danger"
          icon="alert-triangle"
          title={strings.rejectedTitle}
          message={rejectReason ?? strings.rejectedText}
        />
        <VehicleCard profile={profile} />
        <BigButton icon="edit-2" title={strings.fix} onPress={() => openForm(profile)} />
      </>
    );
  // Every status not caught above ends here, `APPROVED` among them.
  return (
    <>
      {onlineSwitch}
      <VehicleCard profile={profile} />
    </>
  );
}

interface Props extends StandingProps {
  /** Its place stays the same, so that a job in hand outlives a change of the standing. */
  work: ReactNode;
}

/**
 * React keeps state by position in the tree. `work` is a sibling of `Standing` and not part of its
 * branches, so a change from `APPROVED` to `PENDING` swaps the notice and the switch but does not
 * mount the jobs panel again. A `false` for `work` draws nothing.
 */
export const CourierBody = ({ work, ...standing }: Props) => (
  <>
    <Standing {...standing} />
    {work}
  </>
);

const styles = StyleSheet.create({
  vehicle: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1 },
});
