import { uniqBy } from 'es-toolkit';

import { useFailureToast } from '@/family/extras/useFailureToast';
import { Family } from '@/family/supervision/Family';
import { familyError, showFamilyError } from '@/family/supervision/familyError';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ChildMessage } from '@/family/supervision/supervisionRecords';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useBackButton } from '@/navigation/useBackButton';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { ChildBubble } from './ChildBubble';

const PAGE_SIZE = 50;

interface Props {
  childId: string;
  conversationId: string;
  title: string;
  onClose: () => void;
}

export function ChatView({ childId, conversationId, title, onClose }: Props) {
  const strings = usePack(familyStrings);
  useBackButton(onClose);
  /** Newest first, as the server sends them. */
  const messages = useLoad([childId, conversationId], () => Family.messages(childId, conversationId));
  useFailureToast(messages, familyError);
  const clearOfBar = useClearOfSystemBar(styles.list);

  const { submit: loadOlder, busy } = useSubmit(async (oldest: ChildMessage) => {
    const older = await Family.messages(childId, conversationId, oldest.id);
    messages.update((known) => uniqBy([...known, ...older], ({ id }) => id));
  }, showFamilyError);

  return (
    <View style={styles.chat}>
      <View style={styles.head}>
        <TextButton title={`← ${title}`} onPress={onClose} style={styles.back} />
        <Typography color="mute">{strings.readOnly}</Typography>
      </View>
      <Loaded source={messages}>
        {(known) => {
          const oldest = known.at(-1);
          return (
            <FlashList
              data={known.toReversed()}
              keyExtractor={({ id }) => id}
              contentContainerStyle={clearOfBar}
              renderItem={({ item }) => <ChildBubble message={item} />}
              ListFooterComponent={
                oldest && known.length >= PAGE_SIZE ? (
                  <BrandButton
                    variant="ghost"
                    title={strings.loadOlder}
                    loading={busy}
                    onPress={() => loadOlder(oldest)}
                  />
                ) : null
              }
            />
          );
        }}
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  chat: { flex: 1 },
  head: { paddingHorizontal: 16 },
  back: { alignSelf: 'flex-start' },
  list: { padding: 16 },
});
