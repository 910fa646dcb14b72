/*
 * Shows a staff member with buttons to edit and to remove. The name comes from the list if it has
 * one, and otherwise from the member's details, which the row loads by itself. Editing opens the
 * permissions screen with the user id, while removing is left to the parent.
 */
import { SubAccounts } from '@/core/api/SubAccounts';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { TextButton } from '@/ui/buttons/TextButton';
import { Avatar } from '@/ui/images/Avatar';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { readStaffMemberDetails, type StaffMember } from './staffRecords';
import { staffTexts } from './staffTexts';

interface Props {
  member: StaffMember;
  onRemove: () => void;
}

export function StaffRow({ member: { userId, userName }, onRemove }: Props) {
  const { edit, remove } = usePack(staffTexts);
  // The user id is part of the key, so that rows without a name don't share one answer.
  const details = useLoad(userName ? null : ['staff-member', userId], async () =>
    readStaffMemberDetails(await SubAccounts.getStaffDetails(userId)),
  );
  // Empty until the details arrive, if the list gave no name.
  const name = userName ?? details.data?.userName ?? '';
  return (
    <ListRow
      title={name}
      leading={<Avatar size={45} />}
      action={
        <View style={styles.actions}>
          <TextButton
            title={edit}
            color={P.ink}
            accessibilityLabel={`${edit} ${name}`}
            onPress={() => navigate(screens.EditPermissions, { data: userId })}
          />
          <TextButton title={remove} accessibilityLabel={`${remove} ${name}`} onPress={onRemove} />
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({ actions: { flexDirection: 'row', gap: 12 } });
