/*
 * Draws a post's caption and a row of like, comment and share buttons, in white for a dark
 * background. It holds no state of its own: the like and the counts come in beside the post, and
 * each button reports through a callback. Mentions and links in the caption are opened directly
 * from here.
 */
import { AiGeneratedBadge } from '@/ai/embed/AiGeneratedBadge';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { ImportedBadge } from '@/social/import/ImportedBadge';
import { openPreviewLink } from '@/social/post/links/openPreviewLink';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { postStrings } from '@/social/post/postStrings';
import { ActionButton } from '@/social/post/reactions/ActionButton';
import { StyleSheet, View } from '@/ui/primitives';
import { RichText } from '@/ui/text/RichText';
import { P } from '@/ui/theme/P';

interface Props {
  post: Post;
  /**
   * The like and both counts are given apart from the post, and the buttons read only these. A
   * parent that changes the post must pass the new values here as well.
   */
  liked: boolean;
  likeCount: number;
  commentCount: number;
  onLike: () => void;
  onComment: () => void;
  onShare: () => void;
}

export function FullscreenFooter({
  post,
  liked,
  likeCount,
  commentCount,
  onLike,
  onComment,
  onShare,
}: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  // The fragment leaves the caption and the bar as two siblings, so the parent's layout decides
  // how they stand. The text is limited to four lines, which keeps a long post from covering the
  // media. The share button shows no count.
  return (
    <>
      <View style={styles.caption}>
        {post.aiGenerated && <AiGeneratedBadge dark />}
        <ImportedBadge dark source={post.importSource} />
        <RichText
          text={post.content}
          numberOfLines={4}
          onPressMention={openProfile}
          onPressLink={(url) => openPreviewLink({ url })}
          style={styles.text}
          highlightStyle={styles.highlight}
        />
      </View>
      <View style={styles.bar}>
        <ActionButton
          icon={{ type: 'Ionicons', name: liked ? 'heart' : 'heart-outline' }}
          label={strings.like}
          selected={liked}
          count={likeCount}
          color={P.white}
          onPress={onLike}
        />
        <ActionButton
          icon="message-circle"
          label={common.comments}
          count={commentCount}
          color={P.white}
          onPress={onComment}
        />
        <ActionButton icon="send" label={common.share} color={P.white} onPress={onShare} />
      </View>
    </>
  );
}

/**
 * The bar has a fixed height, while the caption grows with its badges and text. The gap counts
 * only between children that are drawn, so a post without the AI badge has no empty space in its
 * place.
 */
const styles = StyleSheet.create({
  caption: { gap: 6, paddingHorizontal: 16, paddingTop: 10 },
  text: { fontSize: 14, color: P.white },
  highlight: { color: P.yellow },
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', gap: 4, paddingHorizontal: 8 },
});
