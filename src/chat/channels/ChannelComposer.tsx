import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import type { ChannelMessage } from './Channel';
import { postChannelMessage } from './channelsApi';
import { channelStrings } from './channelStrings';
import { LOOK, look } from './look';

interface Props {
  channelId: string;
  onPosted: (message: ChannelMessage) => void;
}

export function ChannelComposer({ channelId, onPosted }: Props) {
  const common = useStrings();
  const strings = usePack(channelStrings);
  const [text, setText] = useState('');
  const content = text.trim();

  const posting = useSubmit(async () => {
    setText('');
    try {
      const message = await postChannelMessage(channelId, { content });
      if (message) onPosted(message);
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
