/*
 * Draws announcements as cards under a common title and hands presses up: the card itself calls
 * `onOpen`, its cross calls `onDismiss`. It holds no state, so a red dot or a card disappears only
 * when the parent passes changed `items`.
 */
import { usePack } from '@/i18n/usePack';
import { CommonTitle } from '@/notifications/CommonTitle';
import { inboxStrings } from '@/notifications/inbox/inboxStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import type { InboxAnnouncement } from './announcementsApi';

interface Props {
  items: readonly InboxAnnouncement[];
  onOpen: (announcement: InboxAnnouncement) => void;
  onDismiss: (announcement: InboxAnnouncement) => void;
}

export function AnnouncementCards({ items, onOpen, onDismiss }: Props) {
  const strings = usePack(inboxStrings);
  // With no items the title goes too, so no heading stands above nothing. The return comes after
  // the hook because React needs hooks to run in the same order at every render.
  if (items.length === 0) return null;

  return (
    <View>
      <CommonTitle title={strings.announcements} />
      {items.map((item) => (
        <ListRow
          key={item.id}
          title={item.title}
          subtitle={item.message}
          leading={
            <View style={styles.disc}>
              <Icon name="bell" size={18} color={P.onYellow} />
            </View>
          }
          badges={!item.opened && <View style={styles.dot} />}
          action={
            <IconButton
              icon="x"
              size={18}
              color={P.mute}
              label={`${strings.dismiss}: ${item.title}`}
              onPress={() => onDismiss(item)}
            />
          }
          onPress={() => onOpen(item)}
          style={styles.card}
        />
      ))}
    </View>
  );
}

/**
 * A radius of half the side makes a circle: 18 of 36 for the disc behind the bell, 4 of 8 for the
 * unread dot.
 */
const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    marginBottom: 8,
    paddingStart: 12,
    borderRadius: 16,
    backgroundColor: P.surface,
  },
  disc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.yellow,
  },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.red },
});
