/*
 * Shows one tab of the inbox as a single flat list in which section titles and notification rows
 * alternate as lines. `sectionsOf` and `inboxLines` turn the loaded data and the unfolded keys
 * into those lines on each render. The component's own state is the set of unfolded groups;
 * loading, paging and the row actions belong to its parent.
 */
import { xor } from 'es-toolkit';
import { type ReactElement, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import { CommonTitle } from '@/notifications/CommonTitle';
import { FlashList } from '@/platform/FlashList';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { ErrorState } from '@/ui/states/ErrorState';
import { P } from '@/ui/theme/P';

import type { Inbox, InboxKind } from './fetchInbox';
import { inboxLines, sectionsOf } from './inboxLines';
import { InboxRow } from './InboxRow';
import { inboxStrings } from './inboxStrings';
import type { RowActions } from './rowActions';

interface Props {
  kind: InboxKind;
  list: Load<Inbox>;
  actions: RowActions;
  header: ReactElement | null;
  onEndReached: () => void;
}

export function InboxList({ kind, list, actions, header, onEndReached }: Props) {
  const strings = usePack(inboxStrings);
  const insets = useSafeAreaInsets();
  // Held outside the keyed list, so it outlives a change of `kind` that rebuilds the list.
  const [expandedKeys, setExpandedKeys] = useState<string[]>([]);
  // `xor` adds a key that is absent and removes one that is present: ['a', 'b'] toggled with 'b'
  // gives ['a'], and toggled again ['a', 'b']. The updater form lets two quick taps build on each
  // other.
  const toggle = (key: string) => setExpandedKeys((keys) => xor(keys, [key]));
  const sections = sectionsOf(list.data, kind);

  // The empty slot has three faces: a retry after a failure, a bell once data has arrived, and
  // blank space before that. A failure with lines still in the list does not show the error, since
  // the slot is used for an empty list.
  return (
    <View style={styles.fill}>
      <FlashList
        key={kind}
        data={inboxLines(sections, kind, expandedKeys)}
        keyExtractor={({ key }) => key}
        getItemType={({ line }) => line}
        contentContainerStyle={{ paddingBottom: insets.bottom + 16 }}
        ListHeaderComponent={header}
        ListEmptyComponent={
          list.status === 'failed' ? (
            <ErrorState onRetry={list.reload} />
          ) : (
            <View style={styles.empty}>{list.data && <Icon name="bell" size={56} color={P.line} />}</View>
          )
        }
        onEndReached={onEndReached}
        renderItem={({ item }) =>
          item.line === 'title' ? (
            <CommonTitle title={lookUp(strings, item.name) ?? item.name} />
          ) : (
            <InboxRow row={item} kind={kind} actions={actions} onToggle={toggle} />
          )
        }
      />
      {(list.status === 'loading' || list.refreshing) && <CustomLoader />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  empty: { alignItems: 'center', paddingVertical: 96 },
});
