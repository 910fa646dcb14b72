/*
 * Draws the message that another one answers: a coloured bar, the sender's name, a short label
 * and, where allowed, a small picture. Label and picture are both worked out from the quoted
 * message on each render, and a press hands that message's id to the parent.
 */
import { BRAND } from '@/chat/core/BRAND';
import type { QuotedMessage } from '@/chat/core/ChatMessage';
import { chatTheme } from '@/chat/core/chatTheme';
import { quoteLabel } from '@/chat/core/quoteLabel';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { thumbnailOf } from './bubbleRules';

interface Props {
  quoted: QuotedMessage;
  hidesThumbnail: boolean;
  onMine: boolean;
  /**
   * Gets the id of the quoted message, not of the one that holds the quote.
   */
  onPress: (messageId: string) => void;
}

export function Quote({ quoted, hidesThumbnail, onMine, onPress }: Props) {
  const strings = useStrings();
  // Deletion and the caller's veto come first, so a deleted photo that still carries `fileThumb`
  // shows no picture. Otherwise `thumbnailOf` gives undefined for whatever is neither photo nor
  // video.
  const thumbnail = quoted.deleted || hidesThumbnail ? undefined : thumbnailOf(quoted);
  // Follows the bubble around the quote, whoever wrote the quoted message.
  const ink = { color: onMine ? chatTheme.mineText : chatTheme.theirsText };

  return (
    <Touchable onPress={() => onPress(quoted.id)} style={[styles.quote, onMine && styles.onMine]}>
      <View style={styles.bar} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.name, ink]}>
          {quoted.sender?.username}
        </Text>
        <Text numberOfLines={2} style={[styles.label, ink]}>
          {quoteLabel(quoted, strings)}
        </Text>
      </View>
      {thumbnail ? <UIImage source={{ uri: thumbnail }} style={styles.thumbnail} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  quote: {
    flexDirection: 'row',
    alignItems: 'center',
    minWidth: 140,
    marginBottom: 5,
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: chatTheme.quoteBg,
  },
  onMine: { backgroundColor: 'rgba(0,0,0,0.2)' },
  bar: { width: 4, alignSelf: 'stretch', backgroundColor: BRAND.red },
  texts: { flexGrow: 1, flexShrink: 1, paddingHorizontal: 8, paddingVertical: 4 },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12 },
  label: { fontSize: 13 },
  thumbnail: { width: 44, height: 44 },
});
