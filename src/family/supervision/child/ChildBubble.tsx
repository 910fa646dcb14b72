/*
 * Draws one message with its sender and time above the text. `fromChild` decides side, ground, ink
 * and the note beside the name together, so the child's own messages stand apart from the others.
 */
import { dotted } from '@/core/format/dotted';
import { phoneMoment } from '@/core/format/phoneDates';
import { familyStrings } from '@/family/supervision/familyStrings';
import type { ChildMessage } from '@/family/supervision/supervisionRecords';
import { usePack } from '@/i18n/usePack';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * The text falls back in steps: the content, then the word for an attachment if there is a file,
 * then the media type in brackets. Empty content counts as none.
 */
export function ChildBubble({ message }: { message: ChildMessage }) {
  const strings = usePack(familyStrings);
  // `senderId` has to be taken out first, for it stands in where the username is undefined.
  const { senderId, username = senderId, fromChild, createdAt, content, hasFile, mediaType = '' } = message;
  const sender = fromChild ? `@${username} (${strings.child})` : `@${username}`;
  // False for other senders, which adds no style and leaves the usual text colour.
  const ink = fromChild && styles.ownInk;

  return (
    <View style={[styles.bubble, fromChild && styles.own]}>
      <Typography variant="caption" style={ink}>
        {dotted(sender, createdAt && phoneMoment(createdAt))}
      </Typography>
      <Typography style={ink}>{content || (hasFile ? strings.attachment : `[${mediaType}]`)}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '85%',
    marginBottom: 8,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  own: { alignSelf: 'flex-end', backgroundColor: P.yellow },
  ownInk: { color: P.onYellow },
});
