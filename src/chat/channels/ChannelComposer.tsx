import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

/** `onPost` rejects when the update was not posted. */
export function ChannelComposer({ onPost }: { onPost: (content: string) => Promise<void> }) {
  const common = useStrings();
  const strings = usePack(channelStrings);
  const [text, setText] = useState('');
  const content = text.trim();

  const posting = useSubmit(async () => {
    setText('');
    try {
      await onPost(content);
    } catch {
      toast.show(strings.sendFailed, toast.LONG);
      // In front of whatever was typed meanwhile.
      setText((typed) => (typed ? `${content}\n${typed}` : content));
    }
  });

  return (
    <View style={[styles.composer, look.bar]}>
      <TextInput
        multiline
        placeholder={strings.shareUpdate}
        placeholderTextColor={LOOK.mute}
        value={text}
        onChangeText={setText}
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
