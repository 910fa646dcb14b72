/*
 * Lays out a stored chat: header, pinned bar, messages and composer. One draft links the last two,
 * since choosing to edit a bubble starts the edit in the draft that the composer displays. The
 * messages also flow back into the draft, which learns from the member's own ones what has
 * arrived. The outbox is passed through to the composer and decides how things are sent.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { SystemNotice } from '@/chat/bubbles/SystemNotice';
import { directStrings } from '@/chat/direct/directStrings';
import { StoredMessageList } from '@/chat/direct/messages/StoredMessageList';
import type { StoredMessage } from '@/chat/documents/messageDocs';
import { PIN_ICON } from '@/chat/inbox/rooms/PIN_ICON';
import { RoomBar } from '@/chat/room/frame/RoomBar';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Live } from '@/lib/useLive';
import { KeyboardAvoidingView } from '@/platform/keyboard';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { BrandHeader } from '@/ui/screen/BrandHeader';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { draftFor, type Outbox } from './createDraft';
import { DraftComposer } from './DraftComposer';

interface Props {
  /** Tells it from every other chat of this kind. */
  chat: string;
  title: string;
  subtitle?: string;
  picture?: string;
  onPressTitle?: () => void;
  messages: Live<StoredMessage[]>;
  /** Of a marketplace conversation. A group room has none. */
  peerId?: string;
  pinnedCount?: number;
  onOpenPinned: () => void;
  outbox: Outbox;
}

/** The screen of a chat that is kept in the document database. */
export function DocumentRoom({
  chat,
  title,
  subtitle,
  picture,
  onPressTitle,
  messages,
  peerId,
  pinnedCount = 0,
  onOpenPinned,
  outbox,
}: Props) {
  const common = useStrings();
  const strings = usePack(directStrings);
  const { bottom } = useSafeAreaInsets();
  // The draft is looked up once per mount, so another value for chat needs a new mount, or the
  // text would still go to the former draft.
  const [draft] = useState(() => draftFor(chat));
  const userId = useCurrentUser()?.id;
  // Messages without text, such as a bare photo, are left out, as arrivals are matched by their
  // text. The first entry counts as the newest, which relies on the source being sorted newest
  // first.
  const own = messages.data?.filter(({ senderId, message }) => senderId === userId && message) ?? [];
  const newestId = own[0]?.id;

  // The app may have ended before it heard that they had arrived.
  const catchUp = useEffectEvent(() => {
    void draft.text.forgetArrived(own.map(({ message }) => message));
    void draft.takeUpEdits(own);
  });
  // Depends on the id alone, because own is a new array at each render and would start the effect
  // every time. The effect event still sees the current messages.
  useEffect(() => {
    if (newestId) catchUp();
  }, [newestId]);

  // The composer already pads its bottom by the inset, so the offset takes the same amount off the
  // keyboard's padding: with an inset of 34, a keyboard of 300 adds 266. Without it a gap would
  // stay above the keyboard.
  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={-bottom} style={brand.screen}>
      <BrandHeader
        middle={
          <View style={styles.heading}>
            <UserAvatar image={picture} standIn={peerId ? 'user' : 'group'} size={40} />
            <View style={styles.titles}>
              <ListRow
                title={title || common.chat}
                subtitle={subtitle}
                chevron={false}
                onPress={onPressTitle}
                style={styles.row}
              />
            </View>
          </View>
        }
      />
      {pinnedCount > 0 && (
        <RoomBar
          icon={PIN_ICON}
          text={fill(strings.pinnedCount, { count: pinnedCount })}
          onPress={onOpenPinned}
          style={styles.pinned}
        />
      )}
      <StoredMessageList
        source={messages}
        peerId={peerId}
        followsNewest
        empty={<SystemNotice text={common.chatEmpty} />}
        onEdit={draft.startEditing}
      />
      <DraftComposer draft={draft} outbox={outbox} />
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  pinned: { borderColor: P.line, backgroundColor: P.surface },
  titles: { flex: 1 },
  row: { minHeight: 44, paddingVertical: 0 },
});
