/*
 * Draws stored messages as chat bubbles, once their live source has loaded. Loaded hands the
 * messages to InvertedList, which calls back for a Row per message. Whether a peerId is given
 * decides for each bubble if it belongs to a marketplace conversation or to a group, so a caller
 * must leave it out for a group.
 */
import type { ReactElement } from 'react';

import { deletionOfStored } from '@/chat/direct/bubbles/bubbleRules';
import { ChatBubble } from '@/chat/direct/bubbles/ChatBubble';
import type { StoredMessage } from '@/chat/documents/messageDocs';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { Live } from '@/lib/useLive';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';

import { InvertedList } from './InvertedList';

interface Props {
  source: Live<StoredMessage[]>;
  /** Of a marketplace conversation. A group room has none. */
  peerId?: string;
  empty: ReactElement;
  followsNewest?: boolean;
  onEdit?: (message: StoredMessage) => void;
}

/**
 * The order of the props matters: the deletion state overrides fields of the message with the same
 * name, and the props named after it override both. Without onEdit the bubble gets no edit handler
 * at all.
 */
function Row({ item, peerId, onEdit }: Pick<Props, 'peerId' | 'onEdit'> & { item: StoredMessage }) {
  const userId = useCurrentUser()?.id ?? '';
  return (
    <ChatBubble
      {...item}
      {...deletionOfStored(item, userId)}
      messageId={item.id}
      oppositeUid={peerId}
      isZibbo={peerId !== undefined}
      isGroup={peerId === undefined}
      isMe={item.senderId === userId}
      alreadyPined={item.pinedAt !== undefined}
      editMessage={onEdit && (() => onEdit(item))}
    />
  );
}

export function StoredMessageList({ source, peerId, onEdit, ...list }: Props) {
  return (
    <View style={styles.list}>
      <Loaded source={source}>
        {(items) => (
          <InvertedList
            {...list}
            items={items}
            renderItem={(item) => <Row item={item} peerId={peerId} onEdit={onEdit} />}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
