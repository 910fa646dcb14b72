import { createKeptEntries } from '@/core/store/createKeptEntries';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { readText } from '@/lib/read';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

/** What the owner is writing, by channel. An update that fails after they have left is there when they come back. */
const drafts = createKeptEntries('channelDrafts', readText);

interface Props {
  channelId: string;
  /** Rejects when the update was not posted. */
  onPost: (content: string) => Promise<void>;
}

export function ChannelComposer({ channelId, onPost }: Props) {
  const common = useStrings();
  const strings = usePack(channelStrings);
  const text = useStore(drafts, (all) => all[channelId] ?? '');
  const content = text.trim();

  const write = (change: (now: string) => string) =>
    drafts.set(channelId, change(drafts.get()[channelId] ?? '') || undefined);

  const posting = useSubmit(async () => {
    const isSameMember = watchAccount();
    write(() => '');
    try {
      await onPost(content);
    } catch {
      if (!isSameMember()) return;
      toast.show(strings.sendFailed, toast.LONG);
      // In front of whatever was typed meanwhile.
      write((typed) => (typed ? `${content}\n${typed}` : content));
    }
  });

  return (
    <View style={[styles.composer, look.bar]}>
      <TextInput
        multiline
        isKept
        placeholder={strings.shareUpdate}
        placeholderTextColor={LOOK.mute}
        value={text}
        onChangeText={(typed) => write(() => typed)}
        style={[look.field, styles.field]}
      />
      <IconButton
        icon="send"
        label={common.send}
        color={LOOK.text}
        disabled={!content}
        loading={posting.busy}
        onPress={() => posting.submit()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  composer: { flexDirection: 'row', alignItems: 'flex-end', gap: 6, padding: 10 },
  field: { flex: 1, maxHeight: 120 },
});
