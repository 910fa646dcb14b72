/*
 * Offers the way out of a group, which for the owner means deleting it. Either way an alert asks
 * first, and isOwner picks the words as well as the act, so that the two agree.
 */
import { leaveGroup } from '@/chat/groups/groupChanges';
import { groupStrings } from '@/chat/groups/groupStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandRow } from '@/ui/rows/BrandRow';
import { BrandSection } from '@/ui/rows/BrandSection';
import { toast } from '@/ui/toast';

export function LeaveRow({ roomId, isOwner }: { roomId: string; isOwner: boolean }) {
  const common = useStrings();
  const strings = usePack(groupStrings);
  const leaving = useSubmit(
    async () => {
      // Asked inside the submit, so that it counts as under way while the alert is open.
      const leaves = await confirmAlert({
        title: isOwner ? strings.chatDeleteGroup : strings.title_leave_group,
        cancelText: common.cancel,
        confirmText: isOwner ? common.delete : strings.leave,
        destructive: true,
      });
      // Whoever cancels ends the submit here, with no request and no toast.
      if (leaves) await leaveGroup(roomId, isOwner);
    },
    () => toast.show(common.chatSettingFailed),
  );

  return (
    <BrandSection>
      <BrandRow
        danger
        icon={isOwner ? 'trash-2' : 'log-out'}
        label={isOwner ? strings.deleteGroup : strings.leaveGroup}
        onPress={() => leaving.submit()}
      />
    </BrandSection>
  );
}
