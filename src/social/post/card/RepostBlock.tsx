/*
 * Draws the original post inside a repost: its author, text, paywall and media, or a short notice
 * when it can't be shown. The source passes through the shared `postChanges` and `blockedMembers`
 * before anything is drawn, so the block follows changes made elsewhere. Presses open the source,
 * but likes, in the carousel and in the photo viewer, belong to the repost.
 */
import type { ComponentProps } from 'react';

import { blockedMembers } from '@/core/user/blockedMembers';
import { usePack } from '@/i18n/usePack';
import { useChanged, useKept } from '@/lib/useChanged';
import { usePostActions } from '@/social/post/actions/usePostActions';
import { FullImageViewer } from '@/social/post/media/FullImageViewer';
import { MediaComponent } from '@/social/post/media/MediaComponent';
import type { Post } from '@/social/post/Post';
import { postChanges, useShownAuthor, useShownPost } from '@/social/post/postChanges';
import { isPhotoFile } from '@/social/post/PostFile';
import { openInVideoFeed, openPost } from '@/social/post/postNavigation';
import { postStrings } from '@/social/post/postStrings';
import { PostContent } from '@/social/post/text/PostContent';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { useOpenSheet } from '@/ui/overlays/SheetHost';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { cardStyles, GUTTER } from './cardStyles';
import { Paywall } from './PostNotices';
import { TimeAgo } from './TimeAgo';

interface Props {
  /** The post that carries it, and takes the likes. */
  repost: Post;
  /** Null when it has been deleted or is not open to the member. One by somebody whom they block goes too. */
  source: Post | null;
  active?: boolean;
  disablePinchable?: boolean;
  onPressLike: () => void;
}

/** The post that a repost carries. */
export function RepostBlock({ repost, source: given, active, disablePinchable, onPressLike }: Props) {
  const strings = usePack(postStrings);
  const openSheet = useOpenSheet();
  const shown = useChanged(postChanges, given);
  // `useKept` works on lists, so the one source is wrapped in an array and a null becomes an empty
  // one. The first pass goes by post id, the second, below, by the author's id against the blocked
  // members. If either drops the post, the destructured `source` is undefined.
  const kept = useKept(postChanges, shown ? [shown] : [], ({ id }) => id);
  // Hooks can't wait for the check on `source`, so this one runs for a missing post too, with
  // undefined.
  const author = useShownAuthor(shown?.createByUser);
  const [source] = useKept(blockedMembers, kept, ({ createByUserId }) => createByUserId);
  // A null source, a removed one and one by a blocked member all end in the same notice.
  if (!source) {
    return (
      <View style={[styles.block, styles.gone]}>
        <Typography color="mute">{strings.repostUnavailable}</Typography>
      </View>
    );
  }

  const { id, content, files } = source;
  // The viewer gets the photos without the videos, so `index` has to count photos: for a video,
  // photo A and photo B, photo B is 1, not 2.
  const viewPhoto = (index: number) =>
    openSheet(({ props }) => (
      <RepostPhotos
        repost={repost}
        photos={files.filter(isPhotoFile)}
        index={index}
        onClose={props.onHidden}
      />
    ));

  // The whole block can be pressed, but it is hidden from assistive technology and the tab order;
  // the author row inside carries the link role and opens the same post.
  return (
    <Touchable
      role="none"
      accessible={false}
      tabIndex={-1}
      pressedOpacity={0.9}
      onPress={() => openPost(id)}
      style={styles.block}
    >
      <Touchable
        role="link"
        accessibilityHint={strings.viewOriginalPost}
        onPress={() => openPost(id)}
        style={styles.author}
      >
        <Avatar uri={author?.avatarUrl} size={26} />
        <Typography variant="strong" numberOfLines={1} style={cardStyles.shrinks}>
          @{author?.username}
        </Typography>
        <TimeAgo time={source.createdAt} />
      </Touchable>
      {content.trim() ? (
        <PostContent
          postId={id}
          content={content}
          dataPreview={source.linkPreview}
          shouldShow={files.length === 0}
          style={cardStyles.block}
        />
      ) : null}
      <Paywall post={source} />
      <MediaComponent
        media={files}
        postId={id}
        shouldPlay={active}
        disablePinchable={disablePinchable}
        onPressMedia={(file) => openInVideoFeed([source], file)}
        onPressLike={onPressLike}
        onViewPhoto={viewPhoto}
        style={styles.media}
      />
    </Touchable>
  );
}

type PhotosProps = Pick<ComponentProps<typeof FullImageViewer>, 'photos' | 'index' | 'onClose'>;

/**
 * The sheet's render function holds on to the `repost` it was opened with. Reading the post again
 * through `useShownPost` in here lets the heart and the count change while the viewer is open.
 */
function RepostPhotos({ repost, ...viewer }: PhotosProps & { repost: Post }) {
  const post = useShownPost(repost);
  const { toggleLike } = usePostActions(post);
  return (
    <FullImageViewer {...viewer} liked={post.alreadyLiked} likes={post.numberOfLikes} onLike={toggleLike} />
  );
}

/**
 * `block` rounds its corners and clips what is inside, so `media` drops its own margin and radius
 * to fill the width.
 */
const styles = StyleSheet.create({
  block: {
    marginHorizontal: 8,
    marginBottom: 4,
    overflow: 'hidden',
    borderWidth: 1,
    borderRadius: 16,
    borderColor: P.line,
    backgroundColor: P.surface,
  },
  gone: { padding: 16 },
  author: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: GUTTER,
    paddingVertical: 9,
  },
  media: { marginHorizontal: 0, borderRadius: 0 },
});
