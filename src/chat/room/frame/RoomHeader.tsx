/*
 * Draws the top of a room: the way back with a count of unread messages elsewhere, the picture,
 * the title with a status line, and the call buttons. Nearly everything derives from the room's
 * detail, which may be undefined until it has loaded, so each value needs a sensible result
 * without it. Taps either leave the room, open a panel through `room.panel`, or go to the info or
 * profile screen.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { ephemeralLabel } from '@/chat/core/ephemeralLabel';
import { useUnreadOthers } from '@/chat/core/readState';
import { useIsOnline } from '@/chat/core/useIsOnline';
import { call, confirmMeet, openInfoTarget } from '@/chat/room/actions/roomNavigation';
import { useLeaveRoom } from '@/chat/room/composer/voice/useLeaveRoom';
import type { Room } from '@/chat/room/createRoom';
import { peerOf } from '@/chat/room/history/RoomDetail';
import { roomTitle, showsRoom } from '@/chat/room/history/roomTitle';
import { roomStrings } from '@/chat/room/roomStrings';
import { dotted } from '@/core/format/dotted';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { openProfile } from '@/social/post/postNavigation';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

const INK = chatTheme.headerText;

export function RoomHeader({ room }: { room: Room }) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const { top } = useSafeAreaInsets();
  const { roomId, meId, isGroup, history, extras } = room;
  const unreadOthers = useUnreadOthers(roomId);
  const detail = useStore(history.state, (state) => state.detail);
  // `!isGroup` stands last because both hooks must run on every render, in a group too.
  const isOnline = useIsOnline(useStore(extras.state, (state) => state.peerOnlineAt)) && !isGroup;

  const peer = peerOf(detail, meId);
  // Where the chat goes by the room itself, a missing room picture is not replaced by the peer's.
  const picture = showsRoom(detail, meId, isGroup) ? detail?.avatar : peer?.avatarUrl;
  const title = roomTitle(detail, meId, isGroup, common);
  // Undefined until the peer is known, so that the header does not say "Offline" before there is
  // anybody to say it of.
  const presence = peer && (isOnline ? common.online : strings.offline);
  // `ephemeralSeconds` is 0 when messages stay, which makes the first part falsy. A group lists
  // its members instead of a presence: users ava and maya give "ava, maya".
  const subtitle = dotted(
    detail?.ephemeralSeconds && `⏱ ${ephemeralLabel(detail.ephemeralSeconds, common)}`,
    isGroup ? detail?.userList.map(({ username }) => username).join(', ') : presence,
  );
  // Only a plain private chat leads from its title to a person. For a group, a saved chat or a
  // store chat, and as long as the peer is unknown, a tap opens the info screen, as a long press
  // does in each case.
  const profileId = isGroup || detail?.isSaved || detail?.storeId ? undefined : peer?.id;
  // Needs the detail, so the buttons stay hidden until it has loaded. A block by either side hides
  // them. Groups are not excluded here, so they get the buttons as well.
  const mayCall = detail && !detail.storeId && !detail.isSaved && !detail.blockedByMe && !detail.blockedMe;
  const leaveRoom = useLeaveRoom();
  // Also serves a tap on the picture when there is none to enlarge. Otherwise that tap sets the
  // `avatar` panel, which RoomPanel draws.
  const openInfo = () => openInfoTarget(room);

  return (
    <View style={[styles.header, { paddingTop: top + 6 }]}>
      <StatusBar barStyle="light-content" />
      <IconButton
        icon="chevron-left"
        label={common.back}
        size={28}
        color={INK}
        badge={unreadOthers}
        onPress={() => void leaveRoom()}
      />
      <Touchable
        aria-label={strings.chatPicture}
        hitSlop={4}
        onPress={picture ? () => room.panel.set({ kind: 'avatar', uri: picture }) : openInfo}
        style={styles.picture}
      >
        <Avatar uri={picture} size={40} standIn={isGroup ? 'group' : 'user'} />
      </Touchable>
      <Touchable
        aria-label={title ? undefined : common.chat}
        onPress={profileId ? () => openProfile(profileId) : openInfo}
        onLongPress={openInfo}
        style={styles.titles}
      >
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        {subtitle ? (
          <View style={styles.status}>
            {isOnline && <View style={styles.onlineDot} />}
            <Text numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </Text>
          </View>
        ) : null}
      </Touchable>
      {mayCall && (
        <>
          <IconButton
            icon="users"
            label={strings.meetButton}
            size={20}
            color={INK}
            onPress={() => void confirmMeet(room)}
          />
          <IconButton
            icon="video"
            label={common.chatVideoCall}
            size={20}
            color={INK}
            onPress={() => call(room, true)}
          />
          <IconButton
            icon="phone"
            label={common.chatVoiceCall}
            size={20}
            color={INK}
            onPress={() => call(room, false)}
          />
        </>
      )}
    </View>
  );
}

/**
 * `titles` takes the width that the buttons leave, and the `maxWidth` of its children makes a long
 * title or member list end in an ellipsis rather than run under the call buttons.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 4,
    paddingBottom: 8,
    backgroundColor: chatTheme.header,
  },
  // Clear of the count at the way back.
  picture: { marginStart: 4 },
  titles: { flex: 1, minHeight: 44, justifyContent: 'center', alignItems: 'flex-start', paddingStart: 10 },
  title: { maxWidth: '100%', fontFamily: fonts.PoppinsSemiBold, fontSize: 16, color: INK },
  status: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 5 },
  onlineDot: { width: 8, height: 8, borderRadius: 4, backgroundColor: BRAND.yellow },
  // Neither grey nor yellow text reads on the header's blue.
  subtitle: { flexShrink: 1, fontSize: 12, color: INK },
});
