/*
 * Shows the saved accounts in a sheet that is either for choosing or for managing. The hook
 * supplies the rows and the actions, and this code decides which of them are offered in each mode.
 * Opening and closing are governed from outside through the shared account state.
 */
import { MAX_ACCOUNTS } from '@/accounts/saved/AccountArchive';
import { closeAccountSwitcher } from '@/accounts/saved/accountUi';
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { P } from '@/ui/theme/P';

import { AVATAR_SIZE, SavedAccountRow } from './SavedAccountRow';
import { useAccountSwitcher } from './useAccountSwitcher';

const actionIcon = (name: 'plus' | 'settings') => (
  <View style={styles.actionIcon}>
    <Icon name={name} size={20} color={P.ink} />
  </View>
);

export function AccountSwitcherSheet({ visible }: { visible: boolean }) {
  const strings = useStrings();
  const { rows, hasNews, isManaging, setManaging, choose, add, remove } = useAccountSwitcher();
  // Accounts that need a new sign-in count as well. With five saved, the entry for adding is
  // disabled and shows the limit as its title, while a row that needs a sign-in can still be
  // chosen.
  const isFull = rows.length >= MAX_ACCOUNTS;

  // Managing hides both entries at the bottom, and the button at the top right leads back. It is
  // offered from two accounts on, since the one in use can't be removed and a single row would
  // leave nothing to do.
  return (
    <Sheet
      visible={visible}
      onClose={closeAccountSwitcher}
      title={isManaging ? strings.acctManage : strings.acctSwitch}
      right={
        isManaging ? (
          <TextButton title={strings.acctDone} hitSlop={10} onPress={() => setManaging(false)} />
        ) : undefined
      }
    >
      {rows.map((row) => (
        <SavedAccountRow
          key={row.userId}
          account={row}
          hasNews={hasNews(row)}
          isManaging={isManaging}
          onChoose={choose}
          onRemove={remove}
        />
      ))}
      {!isManaging && (
        <View style={styles.actions}>
          <ListRow
            title={isFull ? fill(strings.acctMax, { n: MAX_ACCOUNTS }) : strings.acctAdd}
            leading={actionIcon('plus')}
            disabled={isFull}
            onPress={add}
          />
          {rows.length > 1 && (
            <ListRow
              title={strings.acctManage}
              leading={actionIcon('settings')}
              onPress={() => setManaging(true)}
            />
          )}
        </View>
      )}
    </Sheet>
  );
}

/**
 * The icons' box is as wide as an avatar, which lines them up with the pictures in the rows above.
 */
const styles = StyleSheet.create({
  actions: { marginTop: 8, paddingTop: 4, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: P.line },
  actionIcon: { width: AVATAR_SIZE, alignItems: 'center' },
});
