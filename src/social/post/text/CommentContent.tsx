import { getURLFromString } from '@/core/links/getURLFromString';
import { LinkPreviewCard } from '@/social/post/links/LinkPreviewCard';
import { StyleSheet, View } from '@/ui/primitives';

import { PostText } from './PostText';
import { useShortLink } from './useShortLink';

interface Props {
  content?: string;
  /** Closes the sheet around the comment before a tap opens anything. */
  closeThen?: (open: () => void) => void;
}

/** The comment form of `PostContent`: the whole text, and a card for its first address. */
export function CommentContent({ content, closeThen }: Props) {
  const shortLink = useShortLink();
  if (!content) return null;

  const address = getURLFromString(content);
  return (
    <View style={styles.block}>
      <PostText text={content} shortLink={shortLink} closeThen={closeThen} />
      {address ? <LinkPreviewCard url={address} closeThen={closeThen} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 6 },
});
