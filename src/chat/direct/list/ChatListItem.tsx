/*
 * Draws one conversation or room as a swipeable row, with its options sheet beside it. A single
 * set of actions, made from the entry, the user and the tab, serves the swipe buttons, the tap and
 * the sheet, so they agree on whether the entry is pinned or archived. Title, picture, preview and
 * the unread mark come from the entry rules, which hide the difference between rooms and
 * one-to-one conversations. The peer's profile is followed just for the presence dot.
 */
import type { ChatTab } from '@/chat/core/chatKinds';
import { directStrings } from '@/chat/direct/directStrings';
import { type ChatEntry, isRoom } from '@/chat/documents/ChatEntry';
import { useFirebaseUser } from '@/chat/documents/chatProfiles';
import { PresenceDot } from '@/chat/inbox/PresenceDot';
import { PIN_ICON } from '@/chat/inbox/rooms/PIN_ICON';
import { useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { EntryOptions } from './EntryOptions';
import { isUnread, looksOf } from './entryRules';
import { useEntryActions } from './useEntryActions';

const UNREAD_COLOR = '#E9446A';

interface Props {
  item: ChatEntry;
  userId: string;
  tab: ChatTab;
}

export function ChatListItem({ item, userId, tab }: Props) {
  const common = useStrings();
  const strings = usePack(directStrings);
  const locale = useLocale();
  // Opened from two places, the More button behind the swipe and a long press on the row.
  const options = useSheet();
  const actions = useEntryActions(item, userId, tab);
  // A conversation's id is also the id of its peer's profile, so it can be looked up directly. A
  // room has no single peer; it passes undefined, as the hook itself may not be skipped.
  const { firebaseUser } = useFirebaseUser(isRoom(item) ? undefined : item.id);
  const { title, picture, preview } = looksOf(item);
  const { isPinned, isArchived } = actions;

  // An archived entry gets no pin button, and its archive button turns into the one that takes it
  // out again. An empty preview becomes undefined so that the row is given no subtitle, and an
  // entry without updatedAt shows no time. The sheet is a sibling of the swipeable row, not a
  // child, so it does not sit inside the part that moves.
  return (
    <>
      <SwipeableRow
        id={item.id}
        startActions={
          isArchived
            ? undefined
            : [
                {
                  label: isPinned ? common.unpin : common.pin,
                  icon: PIN_ICON,
                  tone: 'accent',
                  onPress: actions.togglePin,
                },
              ]
        }
        endActions={[
          {
            label: isArchived ? common.unArchive : common.archive,
            icon: 'archive',
            tone: 'accent',
            onPress: actions.toggleArchive,
          },
          { label: common.more, icon: 'more-horizontal', onPress: options.open },
        ]}
      >
        <ListRow
          title={title}
          subtitle={preview || undefined}
          subtitleLines={1}
          value={item.updatedAt && localDate(item.updatedAt, locale).fromNow(true)}
          chevron={false}
          leading={
            <View>
              <Avatar uri={picture} size={54} standIn={isRoom(item) ? 'group' : 'user'} />
              {firebaseUser?.online && <PresenceDot />}
            </View>
          }
          badges={isPinned && <Icon {...PIN_ICON} size={15} color={P.mute} />}
          trailing={
            isUnread(item, userId) && <View role="img" aria-label={strings.unread} style={styles.unread} />
          }
          onPress={actions.open}
          onLongPress={options.open}
          style={styles.row}
        />
      </SwipeableRow>
      <EntryOptions item={item} actions={actions} sheet={options} />
    </>
  );
}

/**
 * The unread mark is a circle because its radius, 5, is half its width and height of 10.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 16 },
  unread: { width: 10, height: 10, borderRadius: 5, backgroundColor: UNREAD_COLOR },
});
