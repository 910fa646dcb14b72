/*
 * Draws one entry of the older list as a row that can be swiped to uncover a delete button.
 * Pressing it dispatches the deletion to the store, and the row keeps no state of its own.
 */
import { deleteNotification } from '@/core/store/slices/appActions';
import type { NotificationEntry, NotificationSection } from '@/core/store/slices/AppState';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useStrings } from '@/i18n/useStrings';
import { UserAvatar } from '@/ui/images/UserAvatar';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

export function NotificationListItem({
  item,
  section,
}: {
  item: NotificationEntry;
  section: NotificationSection;
}) {
  const strings = useStrings();
  const dispatch = useAppDispatch();
  // The entry is named by its section's id and its own, so both props are needed even though the
  // section is not drawn.
  const handleDelete = () => dispatch(deleteNotification(section.id, item.id));

  // The joined id keeps rows apart when two sections hold entries with the same id.
  return (
    <SwipeableRow
      id={`${section.id}/${item.id}`}
      actionWidth={80}
      endActions={[{ label: strings.delete, icon: 'trash-2', tone: 'danger', onPress: handleDelete }]}
    >
      <ListRow
        title={item.username.toUpperCase()}
        subtitle={item.time ? `${item.status} ⦁ ${item.time}` : item.status}
        leading={<UserAvatar image={item.image} size={44} />}
        style={styles.row}
      />
    </SwipeableRow>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, borderBottomWidth: 1, borderBottomColor: P.line },
});
