/*
 * Draws the bar under a group chat where a message is written, with the upload notice and the
 * quoted message above the input when there are any. It keeps no state of its own: the text and
 * the sending come from composing, the message replied to comes from chat, and the attach button
 * only tells the owner. A change goes to one of these and comes back as new props.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { groupStrings } from '@/news/groups/groupStrings';
import { growsWithText } from '@/platform/inputContent';
import { IconButton } from '@/ui/buttons/IconButton';
import { ActivityIndicator, StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { groupChatText } from './groupChatStrings';
import type { Composing } from './useComposing';
import { useExcerpt } from './useExcerpt';
import type { GroupChat } from './useGroupChat';

interface Props {
  composing: Composing;
  chat: GroupChat;
  onAttach: () => void;
}

/**
 * Only the reply is taken from the chat. Its cross sets replyTo to null there, which removes the
 * bar and leaves the typed text alone.
 */
export function Composer({ composing, chat: { replyTo, setReplyTo }, onAttach }: Props) {
  const shared = useStrings();
  const strings = usePack(groupStrings);
  const chatText = usePack(groupChatText);
  const excerptOf = useExcerpt();
  const { bottom } = useSafeAreaInsets();
  // While busy, the send button shows its loading state and attaching is disabled, but the input
  // stays editable. Text of spaces alone disables sending, though sendText itself receives no
  // argument and works from the text that composing holds.
  const { text, setText, busy, isUploading, sendText } = composing;

  return (
    <View style={[styles.composer, { paddingBottom: bottom + 8 }]}>
      {isUploading && (
        <View role="status" style={styles.bar}>
          <ActivityIndicator aria-hidden />
          <Typography variant="caption">{chatText.uploading}</Typography>
        </View>
      )}
      {replyTo && (
        <View style={styles.bar}>
          <Typography variant="caption" numberOfLines={1} style={styles.fill}>
            {chatText.replyingTo}: {excerptOf(replyTo)}
          </Typography>
          <IconButton icon="x" label={chatText.cancel} size={18} onPress={() => setReplyTo(null)} />
        </View>
      )}
      <View style={styles.row}>
        <IconButton icon="plus" label={chatText.attach} variant="soft" disabled={busy} onPress={onAttach} />
        <TextInput
          multiline
          accessibilityLabel={strings.message}
          placeholder={strings.message}
          value={text}
          onChangeText={setText}
          style={[styles.input, growsWithText]}
        />
        <IconButton
          icon="send"
          label={shared.send}
          color={P.onYellow}
          loading={busy}
          disabled={!text.trim()}
          onPress={sendText}
          style={styles.send}
        />
      </View>
    </View>
  );
}

/**
 * The input grows from 44 to 120 points. The row aligns its children to the end, so the buttons
 * stay beside the last line as it grows, and the radius of 22 is half the smallest height, which
 * makes one line look like a pill.
 */
const styles = StyleSheet.create({
  composer: {
    gap: 6,
    paddingHorizontal: 12,
    paddingTop: 8,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
    backgroundColor: P.bg,
  },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  input: {
    flex: 1,
    minHeight: 44,
    maxHeight: 120,
    paddingHorizontal: 14,
    paddingVertical: 11,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 22,
    backgroundColor: P.surface,
    fontSize: 15,
  },
  send: { backgroundColor: P.yellow },
});
