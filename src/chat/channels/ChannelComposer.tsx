import { useEffect, useState } from 'react';

import { createWrittenTexts } from '@/chat/core/createWrittenTexts';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnChange } from '@/lib/useOnChange';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

const textFor = createWrittenTexts('channelDrafts');

interface Props {
  channelId: string;
  /** The text of the newest update. */
  newest?: string;
  /** Rejects when the update was not posted. */
  onPost: (content: string) => Promise<void>;
  /** Also after one that was sent before the owner left and came back. */
  onSettled: () => unknown;
}

export function ChannelComposer({ channelId, newest, onPost, onSettled }: Props) {
  const common = useStrings();
  const strings = usePack(channelStrings);
  const [written] = useState(() => textFor(channelId));
  const text = useStore(written);

  // A switch of the account drops the answer to an update, which may have been posted.
  useEffect(() => {
    if (newest) void written.forgetArrived([newest]);
  }, [newest, written]);

  const posting = useSubmit(() => written.send(text, () => onPost(text.trim())), {
    what: ['channel update', channelId],
    onError: () => toast.show(strings.sendFailed, toast.LONG),
  });
  useOnChange(posting.busy, () => !posting.busy && onSettled());

  return (
    <View style={[styles.composer, look.bar]}>
      <TextInput
        multiline
        isKept
        placeholder={strings.shareUpdate}
        placeholderTextColor={LOOK.mute}
        value={text}
        onChangeText={written.set}
        style={[look.field, styles.field]}
      />
      <IconButton
        icon="send"
        label={common.send}
        color={LOOK.text}
        disabled={!text.trim()}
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
