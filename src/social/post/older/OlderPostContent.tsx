/*
 * Shows the text of a post, its translation control and, for a post without files, a preview card
 * of the address found in the text. The translation is keyed by the text, so an edited post starts
 * it afresh instead of keeping state that belonged to the old wording.
 */
import { getURLFromString } from '@/core/links/getURLFromString';
import { cardStyles } from '@/social/post/card/cardStyles';
import { LinkPreviewCard } from '@/social/post/links/LinkPreviewCard';
import { isMusicPreview } from '@/social/post/links/previewRules';
import type { Post } from '@/social/post/Post';
import { ExpandableText } from '@/social/post/text/ExpandableText';
import { TEXT_LIMIT } from '@/social/post/text/textRules';
import { useShortLink } from '@/social/post/text/useShortLink';
import { PostTranslate } from '@/social/post/translation/PostTranslate';
import { StyleSheet, View } from '@/ui/primitives';

/** The older card's text, in which every address reads as a short link. */
export function OlderPostContent({ post: { id, content, files, linkPreview } }: { post: Post }) {
  const shortLink = useShortLink();
  // A post without text is still drawn when its link preview is a music one; any other textless
  // post takes no space here.
  if (!content && !isMusicPreview(linkPreview)) return null;

  // The text is searched only when there are no files, so a post with media never gets a link
  // card.
  const address = files.length === 0 ? getURLFromString(content) : '';
  return (
    <View style={cardStyles.block}>
      <ExpandableText text={content} limit={TEXT_LIMIT} shortLink={shortLink} />
      <PostTranslate key={content} postId={id} />
      {address ? <LinkPreviewCard url={address} saved={linkPreview} style={styles.link} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  link: { marginTop: 6 },
});
