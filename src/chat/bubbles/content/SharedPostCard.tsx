/*
 * Shows a post that was shared into the chat as a card with picture, heading, excerpt and an
 * opening line. The message text supplies heading and excerpt, and the link supplies the post's
 * id, without which the card cannot be pressed.
 */
import { chatTheme } from '@/chat/core/chatTheme';
import { plainText } from '@/core/format/mentions';
import { forwardArrow } from '@/i18n/rtlFlip';
import { openPost } from '@/social/post/postNavigation';
import { postIdFromSharedLink } from '@/social/post/share/postIdFromSharedLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  postLink?: string;
  thumb?: string;
  message?: string;
  label: string;
  openLabel: string;
}

export function SharedPostCard({ postLink, thumb, message, label, openLabel }: Props) {
  const postId = postIdFromSharedLink(postLink);
  // The first line becomes the heading and the rest one paragraph: "Title\nOne\nTwo" gives "Title"
  // and "One Two". A message without text falls back to `label`, and a single line leaves no
  // excerpt.
  const [heading, ...lines] = (plainText(message) || label).split('\n');
  const excerpt = lines.join(' ').trim();

  // `disabled` already blocks the press; the check in `onPress` also narrows the type of `postId`
  // for `openPost`.
  return (
    <Touchable
      disabled={!postId}
      pressedOpacity={0.9}
      onPress={() => postId && openPost(postId)}
      style={styles.card}
    >
      <UIImage source={{ uri: thumb }} standIn="picture" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.label}>
          {heading}
        </Text>
        {excerpt ? (
          <Text numberOfLines={3} style={styles.excerpt}>
            {excerpt}
          </Text>
        ) : null}
        <Text style={[styles.label, styles.open]}>{`${openLabel} ${forwardArrow()}`}</Text>
      </View>
    </Touchable>
  );
}

/**
 * `label` is shared by the heading and the opening line, where `open` changes only the colour.
 */
const styles = StyleSheet.create({
  card: {
    width: 248,
    maxWidth: '100%',
    marginVertical: 3,
    borderRadius: 14,
    overflow: 'hidden',
    backgroundColor: chatTheme.bg,
  },
  picture: { height: 230 },
  texts: { gap: 4, padding: 10 },
  label: {
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 11,
    letterSpacing: 0.5,
    textTransform: 'uppercase',
    color: chatTheme.text,
  },
  excerpt: { fontSize: 13, color: chatTheme.text },
  open: { color: P.info },
});
