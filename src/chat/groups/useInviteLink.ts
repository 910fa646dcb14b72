import { getGroupInvite, shareLink } from '@/chat/core/groupInvites';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { groupStrings } from './groupStrings';

/** Shares the group's link. With `reset` the server first replaces it, so that the old one stops working. */
export const useInviteLink = (roomId: string, name = '') =>
  useSubmit(
    async (reset?: boolean) => {
      const link = await getGroupInvite(roomId, reset);
      await shareLink(`${getPack(groupStrings).chatGroupLinkMessage}: ${name}`, link);
    },
    () => toast.show(getStrings().chatSettingFailed),
  );
