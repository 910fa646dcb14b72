import { useNavigation } from '@react-navigation/native';

import { getGroupInvite, renewGroupInvite, shareLink } from '@/chat/core/groupInvites';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { toast } from '@/ui/toast';

import { groupStrings } from './groupStrings';

/** Shares the group's link. With `reset` the server first replaces it, so that the old one stops working. */
export function useInviteLink(roomId: string, name = '') {
  const navigation = useNavigation();
  return useSubmit(
    async (reset?: boolean) => {
      const link = await (reset ? renewGroupInvite : getGroupInvite)(roomId);
      // Not over the screen that the member has gone to meanwhile.
      if (navigation.isFocused())
        await shareLink(`${getPack(groupStrings).chatGroupLinkMessage}: ${name}`, link);
    },
    () => toast.show(getStrings().chatSettingFailed),
  );
}
