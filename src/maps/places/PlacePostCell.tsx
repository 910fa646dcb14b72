/*
 * Draws one post as a square cell of the grid in PlaceScreen, and opens the post's detail on a
 * tap. A post with a thumbnail fills the cell with it, and one without shows up to five lines of
 * its text. A video gets a play badge in either case.
 */
import { plainMentions } from '@/core/format/mentions';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { MediaBadge } from '@/ui/marks/MediaBadge';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { PostSummary } from './placesApi';

export function PlacePostCell({ post }: { post: PostSummary }) {
  // Also serves as the accessibility label when a picture hides it. If the post has no text, its
  // id stands in, so the link still has a name.
  const text = plainMentions(post.content);
  return (
    <Touchable
      role="link"
      accessibilityLabel={text || post.id}
      onPress={() => navigate(screens.PostDetail, { postId: post.id })}
      style={styles.cell}
    >
      {post.thumb ? (
        <UIImage source={{ uri: post.thumb }} standIn="picture" style={StyleSheet.absoluteFill} />
      ) : (
        <Typography variant="caption" color="ink" numberOfLines={5} style={styles.text}>
          {text}
        </Typography>
      )}
      {post.isVideo && <MediaBadge icon="play" style={styles.play} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cell: { aspectRatio: 1, margin: 1, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  text: { padding: 8 },
  play: { top: 6, end: 6 },
});
