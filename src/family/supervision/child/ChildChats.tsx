/*
 * Lists a child's chats and puts the messages of a chosen one in place of the list. The choice is
 * state of this component, not a step in the navigation, so the loaded list stays in memory behind
 * `ChatView`, which loads its messages for itself.
 */
import { useState } from 'react';

import { useFailureToast } from '@/family/extras/useFailureToast';
import { Family } from '@/family/supervision/Family';
import { familyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ChildConversation } from '@/family/supervision/supervisionRecords';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Typography } from '@/ui/text/Typography';

import { ChatView } from './ChatView';

const titleOf = ({ name, members }: ChildConversation) =>
  name ?? members.map(({ id, username }) => `@${username ?? id}`).join(', ');

/** The child's chats, to be read only. Closing one shows the list as it was, without another look. */
export function ChildChats({ childId }: { childId: string }) {
  const strings = usePack(familyStrings);
  // All chats come in one answer, so there is no next page to ask for.
  const chats = usePagedList([childId], async () => ({
    items: await Family.conversations(childId),
    hasMore: false,
  }));
  const [open, setOpen] = useState<ChildConversation>();
  useFailureToast(chats, familyError);

  // Has to stay below the hooks, which React needs in the same order on each render.
  if (open) {
    return (
      <ChatView
        childId={childId}
        conversationId={open.id}
        title={titleOf(open)}
        onClose={() => setOpen(undefined)}
      />
    );
  }
  return (
    <PagedList
      source={chats}
      refreshable={false}
      contentContainerStyle={styles.list}
      header={chats.status === 'ready' ? <Typography color="mute">{strings.readOnly}</Typography> : null}
      empty={<Typography color="mute">{strings.noChats}</Typography>}
      renderItem={({ item }) => (
        <BrandRow icon="message-circle" label={titleOf(item) || '—'} onPress={() => setOpen(item)} />
      )}
    />
  );
}

const styles = StyleSheet.create({ list: { padding: 16 } });
