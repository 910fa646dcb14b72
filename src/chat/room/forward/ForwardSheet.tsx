/*
 * Lets the member pick up to five chats or people and forwards one message to them. Without a
 * query it lists the recent chats. With one, it matches all chats at once and adds people from a
 * delayed search, and `shownTargets` merges the two. The selection is kept apart from the list, so
 * it outlasts a change of query, and the footer names everyone in it. Sending passes the whole
 * selection to `forwardMessage` and closes the sheet when done.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { BRAND } from '@/chat/core/BRAND';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { roomStrings } from '@/chat/room/roomStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Icon } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/images/Avatar';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useMountedSheet } from '@/ui/overlays/useMountedSheet';
import { StyleSheet } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { fetchAllTargets, fetchRecentTargets, forwardMessage, searchPeopleTargets } from './forwardApi';
import { FORWARD_MAX, type ForwardTarget, isSameTarget, shownTargets } from './ForwardTarget';

const SEARCH_DELAY_MS = 350;
const MIN_QUERY_LENGTH = 2;

export function ForwardSheet({
  message,
  meId,
  onClose,
}: {
  message: ChatMessage;
  meId: string;
  onClose: () => void;
}) {
  const common = useStrings();
  const strings = usePack(roomStrings);
  const sheet = useMountedSheet(onClose);
  const [text, setText] = useState('');
  // Holds whole targets in the order they were picked, since the footer needs the names of those
  // whom the current list no longer shows.
  const [selection, setSelection] = useState<ForwardTarget[]>([]);
  const query = text.trim();
  const settled = useDebouncedValue(query, SEARCH_DELAY_MS);
  const recent = useLoad([meId], () => fetchRecentTargets(meId));
  // The key is null until something is typed and then the same for any text, because the matching
  // happens here and not in the request.
  const all = useLoad(query ? [meId] : null, () => fetchAllTargets(meId));
  const rooms = query ? all : recent;
  // Both lengths count. After typing `ca`, `settled` is still empty, so the search waits out the
  // delay. After cutting `carter` down to `c`, `settled` still holds the old word, but the short
  // query ends the search at once.
  const people = useLoad(Math.min(query.length, settled.length) < MIN_QUERY_LENGTH ? null : [settled], () =>
    searchPeopleTargets(settled, meId),
  );
  const send = useSubmit(
    () => {
      Keyboard.dismiss();
      return forwardMessage(message, selection);
    },
    { what: ['forward', message.id], onDone: sheet.close },
  );

  // Compared by `isSameTarget` and not by object, as the lists are built anew and one person may
  // come as a search result first and as a chat later.
  const isSelected = (target: ForwardTarget) => selection.some((picked) => isSameTarget(picked, target));
  // A private chat has no label, since its name is already a username.
  const kindLabels = { GROUP: strings.fwGroup, ZIBBO: strings.fwStore, PRIVATE: undefined };

  function toggle(target: ForwardTarget) {
    // Removal is checked before the limit, so with five picked a press on one of them still takes
    // it out, while a press on a sixth only shows the toast.
    if (isSelected(target)) setSelection(selection.filter((picked) => !isSameTarget(picked, target)));
    else if (selection.length < FORWARD_MAX) setSelection([...selection, target]);
    else toast.show(fill(strings.fwMax, { n: FORWARD_MAX }));
  }

  // While all chats are still loading, the list falls back on the recent ones, so typing does not
  // blank it. When no row is left, a failed people search is what the empty list reports;
  // otherwise it follows the state of the chats, and `EmptyState` is its content once they are
  // there.
  return (
    <Sheet
      {...sheet.props}
      sending={send}
      title={strings.fwTitle}
      scroll={false}
      height="78%"
      contentStyle={styles.content}
      footer={
        <>
          <Typography variant="caption" numberOfLines={1} center>
            {selection.map(({ name }) => name).join(', ') || fill(strings.fwPick, { n: FORWARD_MAX })}
          </Typography>
          <BrandButton
            title={common.send}
            disabled={selection.length === 0}
            loading={send.busy}
            onPress={() => send.submit()}
          />
        </>
      }
    >
      <SearchInput
        value={text}
        onChangeText={setText}
        placeholder={strings.fwSearch}
        busy={people.status === 'loading'}
      />
      {query === '' && <Typography variant="eyebrow">{strings.fwRecent}</Typography>}
      <FlashList
        data={shownTargets(rooms.data ?? recent.data ?? [], people.data ?? [], query)}
        keyExtractor={({ key }) => key}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={
          <Loaded source={people.status === 'failed' ? people : rooms}>
            {() => <EmptyState icon="search" title={strings.fwEmpty} />}
          </Loaded>
        }
        renderItem={({ item }) => (
          <ListRow
            title={item.name}
            subtitle={kindLabels[item.kind]}
            leading={<Avatar uri={item.avatar} standIn={item.kind === 'GROUP' ? 'group' : 'user'} />}
            trailing={
              <Icon
                type="Ionicons"
                name={isSelected(item) ? 'checkmark-circle' : 'ellipse-outline'}
                size={26}
                color={isSelected(item) ? BRAND.red : P.mute}
              />
            }
            selected={isSelected(item)}
            onPress={() => toggle(item)}
          />
        )}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({ content: { gap: 10, paddingHorizontal: 16 } });
