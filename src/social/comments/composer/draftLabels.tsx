/*
 * Two small marks that show what the composer's draft is tied to: the name of the member being
 * answered, or a notice that a comment is being edited. Both only draw and report; the way out of
 * either state goes through `onCancel`, so the draft itself is changed by the caller.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { commentStrings } from '@/social/comments/commentStrings';
import type { PostComment } from '@/social/comments/PostComment';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { horizontalScale } from '@/ui/theme/scaling';

/**
 * The whole name is the cancel button. Its spoken label is the cancel text with the name filled
 * in, since the visible name alone would not tell what a press does.
 */
export function ReplyLabel({ comment, onCancel }: { comment: PostComment; onCancel: () => void }) {
  const strings = usePack(commentStrings);
  // A comment without a user or username leaves just "@", which keeps something to press.
  const name = `@${comment.createByUser?.username ?? ''}`;

  return (
    <Touchable
      accessibilityLabel={fill(strings.cancelReply, { name })}
      hitSlop={10}
      onPress={onCancel}
      style={styles.reply}
    >
      <Typography variant="strong" color="redText" numberOfLines={1}>
        {name}
      </Typography>
    </Touchable>
  );
}

export function EditingNotice({ onCancel }: { onCancel: () => void }) {
  const strings = usePack(commentStrings);

  return (
    <View style={styles.notice}>
      <Icon name="edit-2" size={14} color={P.mute} />
      <Typography variant="caption" style={styles.words}>
        {strings.editing}
      </Typography>
      <IconButton icon="x" label={strings.cancelEdit} size={16} color={P.mute} onPress={onCancel} />
    </View>
  );
}

/**
 * The reply name is held to a scaled width of 90 and one line, so that a long username is cut off.
 */
const styles = StyleSheet.create({
  reply: { maxWidth: horizontalScale(90), marginStart: 12, marginEnd: -6 },
  notice: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingStart: 14,
    borderRadius: 12,
    backgroundColor: P.surfaceAlt,
  },
  words: { flex: 1 },
});
