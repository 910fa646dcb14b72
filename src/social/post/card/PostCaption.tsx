/*
 * Draws the text of a post with its link, then the music of its files. The two parts are decided
 * apart: the text needs something to show, while the music label only needs the post to be
 * unlocked.
 */
import { MusicLabel } from '@/media/music/MusicLabel';
import { musicOfFiles } from '@/media/music/musicOfFiles';
import { isMusicPreview } from '@/social/post/links/previewRules';
import type { Post } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { isLocked } from '@/social/post/postRules';
import { PostContent } from '@/social/post/text/PostContent';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cardStyles, GUTTER } from './cardStyles';

const NO_CONTENT = 'No content available';

interface Props {
  post: Post;
  active?: boolean;
  isHomepage: boolean;
  /** The media carry the pill of a linked song. */
  isMediaFirst: boolean;
}

/** What follows the action bar: the text, the card of its link and the music. */
export function PostCaption({ post, active = false, isHomepage, isMediaFirst }: Props) {
  const { id, content, files, linkPreview, createByUser: author } = post;
  // On the homepage, content '' becomes the placeholder, which is not blank, so `PostContent` is
  // drawn with `isEmptyContent` true. Content of spaces alone is truthy and gets no placeholder.
  const text = isHomepage && !content ? NO_CONTENT : content;

  // Blank text still mounts `PostContent` when the link is a music one. `isEmptyContent` tests the
  // post's own content, not `text`, so the placeholder never counts as something the author wrote.
  return (
    <>
      {text.trim() || isMusicPreview(linkPreview) ? (
        <PostContent
          postId={id}
          content={text}
          dataPreview={linkPreview}
          shouldShow={files.length === 0 && !isLocked(post)}
          hideSpotify={isMediaFirst}
          isHomepage={isHomepage}
          isEmptyContent={!content.trim()}
          authorName={isHomepage ? undefined : author?.username}
          onPressAuthor={() => openProfile(author?.id)}
          style={cardStyles.text}
        />
      ) : null}
      {!isLocked(post) && (
        <MusicLabel
          music={musicOfFiles(files)}
          active={active}
          variant={P.mode === 'dark' ? 'dark' : 'light'}
          style={styles.music}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  music: { paddingHorizontal: GUTTER, marginTop: 4 },
});
