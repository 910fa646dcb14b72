/*
 * Offers a menu for inviting others to chat, with a way to the settings. The member's own link is
 * shared straight from the menu. A group's link takes a second sheet, where AdminGroupRows gives
 * the room, and then a request for the invite. Each step closes its sheet through closeThen before
 * the next thing opens.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { getGroupInvite, myChatLink, shareLink } from '@/chat/core/groupInvites';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { AdminGroupRows } from './AdminGroupRows';

export function ChatListMenuButton({ style }: { style?: StyleProp<ViewStyle> }) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  // With no current user both fall back to empty strings, so the hooks below still run in the same
  // order.
  const { id: userId = '', username = '' } = useCurrentUser() ?? {};
  const menu = useSheet();
  // The second sheet sits beside the menu and not inside it, so it can open once the menu has
  // closed.
  const groups = useSheet();

  // Built from the user id at hand, so unlike a group's link it needs no request first.
  const shareMyLink = () => shareLink(fill(texts.chatMyLinkMessage, { username }), myChatLink(userId));
  // Goes through useSubmit because the link has to be fetched. A group without a name is shared
  // with an empty one and not with the word "undefined".
  const { submit: shareGroup } = useSubmit(
    async ({ id, name = '' }: ChatRoomSummary) => {
      // Has to be taken before the request, while the member is still on the screen where they
      // tapped.
      const isStillHere = watchScreen();
      const link = await getGroupInvite(id);
      // The invite may take a while. If the member has moved on by then, no share dialog comes up
      // over another screen.
      if (isStillHere()) await shareLink(`${texts.chatGroupLinkMessage}: ${name}`, link);
    },
    () => toast.show(strings.chatSettingFailed),
  );

  return (
    <>
      <IconButton
        icon="more-vertical"
        variant="soft"
        label={texts.chatInviteLinks}
        onPress={menu.open}
        style={style}
      />
      <BrandActionSheet {...menu.props} eyebrow={texts.chatInviteLinks}>
        <BrandSheetRow
          icon="message-circle"
          label={texts.chatMyLink}
          sub={texts.chatMyLinkSub}
          onPress={() => menu.closeThen(shareMyLink)}
        />
        <BrandSheetRow
          icon="users"
          label={texts.chatGroupLink}
          sub={texts.chatGroupLinkSub}
          onPress={() => menu.closeThen(groups.open)}
        />
        <BrandSheetRow
          last
          icon="settings"
          label={strings.settings}
          onPress={() => menu.closeThen(() => navigate(screens.menuTab))}
        />
      </BrandActionSheet>
      <BrandActionSheet {...groups.props} eyebrow={texts.chatChooseGroup}>
        <AdminGroupRows userId={userId} onPick={(room) => groups.closeThen(() => shareGroup(room))} />
      </BrandActionSheet>
    </>
  );
}
