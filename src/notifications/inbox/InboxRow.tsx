/*
 * Wraps a notification card in a swipeable row and connects it to the actions of the inbox. The
 * tab chooses the card's wording, and the kind of line decides what a tap does: a group unfolds or
 * folds, anything else opens. Swiping and long pressing lead to the same two handlers, mark as
 * read and delete.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { bankCard, generalCard, marketCard } from '@/notifications/cards/cardContent';
import { NotificationCard } from '@/notifications/cards/NotificationCard';
import { showAlert } from '@/platform/alert';
import { SwipeableRow } from '@/ui/list/SwipeableRow';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { useWidthShare } from '@/ui/theme/scaling';

import type { InboxKind } from './fetchInbox';
import type { InboxLine } from './inboxLines';
import { inboxStrings } from './inboxStrings';
import type { RowActions } from './rowActions';

const OPEN_DISTANCE = 40;
const ACTION_WIDTH_PERCENT = 30;
/**
 * Has an entry for each `InboxKind`; a new kind needs one too, or `CARDS[kind]` no longer passes
 * the type check.
 */
const CARDS = {
  all: generalCard,
  fennik: generalCard,
  corvin: generalCard,
  zibbo: marketCard,
  bank: bankCard,
};

interface Props {
  /**
   * Title lines are excluded because they have no `item`; `InboxList` draws them itself.
   */
  row: Exclude<InboxLine, { line: 'title' }>;
  kind: InboxKind;
  actions: RowActions;
  onToggle: (groupKey: string) => void;
}

export function InboxRow({ row, kind, actions, onToggle }: Props) {
  const strings = useStrings();
  const { mark_as_read } = usePack(inboxStrings);
  const actionWidth = useWidthShare(ACTION_WIDTH_PERCENT);
  const markAsRead = () => actions.onMarkAsRead(row.item);
  const remove = () => actions.deleteNotification(row.item);

  // Offers by long press what the swipe offers, with a cancel button and a way to dismiss it.
  const offerActions = () =>
    showAlert({
      title: strings.notifications,
      cancelable: true,
      buttons: [
        { text: strings.cancel, style: 'cancel' },
        { text: mark_as_read, onPress: markAsRead },
        { text: strings.delete, style: 'destructive', onPress: remove },
      ],
    });

  // For a line that is not a group the spread adds nothing, so the card keeps its default count of
  // 1 and an undefined `expanded`, and shows neither tag nor chevron. `row.key` must be the key
  // that `inboxLines` looks for among the unfolded ones, as it is what `onToggle` receives.
  return (
    <SwipeableRow
      id={row.key}
      actionWidth={actionWidth}
      openDistance={OPEN_DISTANCE}
      endActions={[
        { label: mark_as_read.toUpperCase(), icon: 'mail', tone: 'accent', onPress: markAsRead },
        { label: strings.delete.toUpperCase(), icon: 'trash-2', tone: 'danger', onPress: remove },
      ]}
    >
      <View style={row.line === 'child' && styles.child}>
        <NotificationCard
          data={row.item}
          contentOf={CARDS[kind]}
          {...(row.line === 'group' && { groupCount: row.item.__count, expanded: row.expanded })}
          onPressNotifcation={() => (row.line === 'group' ? onToggle(row.key) : actions.open(row.item))}
          onLongPress={offerActions}
        />
      </View>
    </SwipeableRow>
  );
}

const styles = StyleSheet.create({
  child: { marginStart: 37, borderStartWidth: 2, borderStartColor: P.line },
});
