/*
 * Shows one chat of the child to be read, with the newest message at the bottom. Messages come in
 * pages: the first on opening, an older one each time the button above the list is tapped, and
 * after a failure a retry takes that button's place. `usePagedList` keeps the messages and the
 * cursor, `Loaded` covers the time before the first page, and `BottomUpList` draws what is known.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFailureToast } from '@/family/extras/useFailureToast';
import { Family } from '@/family/supervision/Family';
import { familyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import { backTo } from '@/i18n/rtlFlip';
import { usePack } from '@/i18n/usePack';
import { usePagedList } from '@/lib/usePagedList';
import { useBackButton } from '@/navigation/useBackButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { BottomUpList } from '@/ui/list/BottomUpList';
import { ListFooter } from '@/ui/list/ListFooter';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { ChildBubble } from './ChildBubble';

/**
 * Has to agree with the server's page, since a shorter one is taken for the last.
 */
const PAGE_SIZE = 50;

interface Props {
  childId: string;
  conversationId: string;
  title: string;
  onClose: () => void;
}

export function ChatView({ childId, conversationId, title, onClose }: Props) {
  const strings = usePack(familyStrings);
  // This view stands in for the list within the same screen, so the back button has to be told to
  // close it and not the screen.
  useBackButton(onClose);
  /** Newest first, as the server sends them. */
  const messages = usePagedList([childId, conversationId], async (_page, { cursor }) => {
    // The cursor is the id of the oldest message in the page before.
    const items = await Family.messages(childId, conversationId, cursor);
    // A full page may be the last: 100 messages come as 50, 50 and then 0, and the empty page ends
    // the list. It has no last item, so its cursor is undefined, which does no harm with `hasMore`
    // false.
    return { items, hasMore: items.length >= PAGE_SIZE, cursor: items.at(-1)?.id };
  });
  // `Loaded` gets the items just when the status is ready, or a chat still loading would look like
  // an empty one.
  const { status, items, hasMore, loadingMore, moreFailed, loadMore } = messages;
  useFailureToast(messages, familyError);
  // Added as an empty block under the newest message, which the edge of the screen could otherwise
  // cover.
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={styles.chat}>
      <View style={styles.head}>
        <TextButton title={backTo(title)} onPress={onClose} style={styles.back} />
        <Typography color="mute">{strings.readOnly}</Typography>
      </View>
      <Loaded source={{ ...messages, data: status === 'ready' ? items : undefined }}>
        {(known) => (
          <BottomUpList
            testID="messages"
            items={known}
            renderItem={(message) => <ChildBubble message={message} />}
            contentContainerStyle={styles.list}
            above={
              moreFailed ? (
                <ListFooter failed loading={false} onRetry={() => void loadMore()} />
              ) : hasMore ? (
                <BrandButton
                  variant="ghost"
                  title={strings.loadOlder}
                  loading={loadingMore}
                  onPress={() => void loadMore()}
                  style={styles.older}
                />
              ) : undefined
            }
            below={<View style={{ height: bottom }} />}
          />
        )}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  chat: { flex: 1 },
  head: { paddingHorizontal: 16 },
  back: { alignSelf: 'flex-start' },
  list: { padding: 16 },
  older: { marginBottom: 12 },
});
