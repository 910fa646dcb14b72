/*
 * Shows above the field which message is being answered or edited, with an excerpt, sometimes a
 * thumbnail, and a button to call it off. The subject says which message it is, and the room's
 * history says how it reads now. Calling it off sets the draft's subject to null, on which
 * Composer takes the bar away.
 */
import { thumbnailOf } from '@/chat/bubbles/bubbleRules';
import { BRAND } from '@/chat/core/BRAND';
import { isDeletedFor } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { quoteLabel } from '@/chat/core/quoteLabel';
import type { Room } from '@/chat/room/createRoom';
import { roomStrings } from '@/chat/room/roomStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { IconButton } from '@/ui/buttons/IconButton';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import type { Subject } from './createDraft';

interface Props {
  subject: Subject;
  room: Room;
}

/** The message being answered or edited, as it reads by now. */
export function SubjectBar({ subject: { mode, message: chosen }, room: { meId, history, draft } }: Props) {
  const common = useStrings();
  const { editMessage } = usePack(roomStrings);
  // The copy in the subject dates from when it was chosen. Looking the id up in the history lets a
  // later edit or deletion show here, and the chosen copy serves if the history doesn't have it.
  const message = useStore(history.state, () => history.find(chosen.id)) ?? chosen;
  const deleted = isDeletedFor(message, meId);
  const author = message.senderId === meId ? common.chatYou : message.sender?.username;
  // A deleted or view-once message must not show its picture in the quote.
  const thumbnail = deleted || message.meta?.viewOnce ? undefined : thumbnailOf(message);

  // The x also drops what was typed into an edit, since that text is part of the subject. The
  // draft's own text is kept apart and returns to the field.
  return (
    <View style={styles.bar}>
      <View style={styles.rule} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {mode === 'edit' ? editMessage : author}
        </Text>
        <Text numberOfLines={1} style={styles.excerpt}>
          {quoteLabel({ ...message, deleted }, common)}
        </Text>
      </View>
      {thumbnail ? <UIImage source={{ uri: thumbnail }} style={styles.thumbnail} /> : null}
      <IconButton
        icon="x"
        label={common.cancel}
        size={18}
        color={chatTheme.mute}
        onPress={() => draft.subject.set(null)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingTop: 8, paddingStart: 16, paddingEnd: 8 },
  rule: { width: 4, height: 38, borderRadius: 2, backgroundColor: BRAND.red },
  texts: { flex: 1 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 13, color: BRAND.red },
  excerpt: { fontSize: 13, color: chatTheme.mute },
  thumbnail: { width: 38, height: 38, borderRadius: 6 },
});
