/*
 * Lists what can be done with one message: react, reply, pin or unpin, and copy its text. Each
 * choice closes the sheet and then acts, through the chat's mark, by setting the reply target, or
 * by copying. Whether the message is pinned is read from the folded chat, not from the message.
 */
import { usePack } from '@/i18n/usePack';
import type { HiddenGroupMessage } from '@/news/groups/store/HiddenGroup';
import { Touchable } from '@/ui/buttons/Touchable';
import { copyWithToast } from '@/ui/copyWithToast';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { groupChatText } from './groupChatStrings';
import type { GroupChat } from './useGroupChat';

const REACTIONS = ['👍', '❤️', '🔥', '👏', '✊', '😂'];

interface Props {
  visible: boolean;
  message: HiddenGroupMessage | null;
  chat: GroupChat;
  onClose: () => void;
}

export function MessageActions({ visible, message, chat: { fold, mark, setReplyTo }, onClose }: Props) {
  const strings = usePack(groupChatText);
  // With no message chosen there is nothing to act on, and the lines below read its fields.
  if (!message) return null;

  const { id, text } = message;
  // Compared by id, so a pinned entry that is another object for the same message still counts.
  // The pin row sends the opposite, so a pinned message goes out with on: false.
  const isPinned = fold.pinned.some((pinned) => pinned.id === id);
  // Returns a handler rather than running anything. The callbacks hold the message of this render,
  // so they still have it if onClose makes the parent clear its choice.
  const closing = (act: () => void) => () => {
    onClose();
    act();
  };

  return (
    <BrandActionSheet visible={visible} onClose={onClose} cancelLabel={strings.cancel}>
      <View style={styles.reactions}>
        <Typography variant="caption">{strings.react}</Typography>
        <View style={styles.emojis}>
          {REACTIONS.map((emoji) => (
            <Touchable
              key={emoji}
              accessibilityLabel={`${strings.react} ${emoji}`}
              onPress={closing(() => mark({ k: 'react', t: id, e: emoji }))}
              style={styles.emoji}
            >
              <Text style={styles.glyph}>{emoji}</Text>
            </Touchable>
          ))}
        </View>
      </View>
      <BrandSheetRow
        icon="corner-up-left"
        label={strings.reply}
        onPress={closing(() => setReplyTo(message))}
      />
      <BrandSheetRow
        icon="map-pin"
        label={isPinned ? strings.unpin : strings.pin}
        onPress={closing(() => mark({ k: 'pin', t: id, on: !isPinned }))}
        last={!text}
      />
      {text ? (
        <BrandSheetRow icon="copy" label={strings.copy} onPress={closing(() => copyWithToast(text))} last />
      ) : null}
    </BrandActionSheet>
  );
}

const styles = StyleSheet.create({
  reactions: { gap: 4, paddingTop: 10 },
  emojis: { flexDirection: 'row', justifyContent: 'space-between' },
  emoji: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  glyph: { fontSize: 26, lineHeight: 34 },
});
