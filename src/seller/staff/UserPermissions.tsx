/*
 * Lists the staff of the seller, with ways to add, edit and remove a member. One load feeds the
 * list, the screen's refresh and the reload on return, so they all renew the same data. The rows
 * share one dialog for removal, whose confirmation ends in a message and leaves the list as it is.
 */
import { SubAccounts } from '@/core/api/SubAccounts';
import { usePack } from '@/i18n/usePack';
import { readList } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { TextButton } from '@/ui/buttons/TextButton';
import { Card } from '@/ui/Card';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { RemoveModel } from './RemoveModel';
import { readStaffMember } from './staffRecords';
import { StaffRow } from './StaffRow';
import { staffStrings } from './staffStrings';

export function UserPermissions() {
  const strings = usePack(staffStrings);
  // An entry without a readable user id becomes undefined in readStaffMember, as a row needs the
  // id for its key and for its requests.
  const staff = useLoad(['staff'], async () => readList(await SubAccounts.getSubAccounts(), readStaffMember));
  // Somebody may have been invited meanwhile.
  useOnReturn(useIsWatched(), staff.reload);
  // Opened by the rows and closed by either answer, so its visibility is kept here and not in a
  // row.
  const removal = useSheet();

  // The server offers no way to remove a member, so the dialog must not look as if it had.
  function remove() {
    // Sends no request and reloads nothing: the dialog goes, and the message tells the outcome.
    removal.close();
    toast.show(strings.notRemoved, toast.LONG);
  }

  return (
    <BrandScreen title={strings.usersPerm} refresh={staff}>
      <Card>
        <View style={styles.heading}>
          <Typography role="heading" variant="heading">
            {strings.staff}
          </Typography>
          <TextButton title={strings.addStaff} onPress={() => navigate(screens.AddStaff)} />
        </View>
        <Typography color="mute">{strings.staffDetails}</Typography>
        <Loaded source={staff}>
          {(members) =>
            members.map((member) => <StaffRow key={member.userId} member={member} onRemove={removal.open} />)
          }
        </Loaded>
      </Card>
      <RemoveModel isVisible={removal.visible} closeModal={removal.close} Yes={remove} No={removal.close} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
