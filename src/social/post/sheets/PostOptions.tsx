import { openSponsorPost } from '@/ads/embed/openSponsorPost';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { blockAuthor } from '@/social/post/actions/blockAuthor';
import { deleteOwnPost } from '@/social/post/actions/deleteOwnPost';
import type { FollowMethod } from '@/social/post/actions/followUser';
import { CustomModal } from '@/social/post/options/CustomModal';
import { DeletePostModal } from '@/social/post/options/DeletePostModal';
import { DeleteStory } from '@/social/post/options/DeleteStory';
import type { QuickTile } from '@/social/post/options/useOptionsFrame';
import type { Post } from '@/social/post/Post';
import { useShownPost } from '@/social/post/postChanges';
import { isOwnPost } from '@/social/post/postRules';
import { postStrings } from '@/social/post/postStrings';
import { useSheet } from '@/ui/overlays/useSheet';

export interface PostOptionHandlers {
  /** Makes the call, and rejects when it fails. Without it there is no follow tile. */
  onChangeFollow?: (method: FollowMethod, post: Post) => Promise<unknown>;
  /** Makes the call. Without it there is no hide row. */
  onHide?: (post: Post) => unknown;
  onOpenFullscreen?: (post: Post) => void;
  /** Opens the editor, for a screen that wants the edit back. */
  onEdit?: (post: Post) => void;
  onBlocked?: (authorId: string) => void;
  blockFailureText?: string;
  onReported?: (post: Post) => void;
  onDeleted?: (post: Post) => void;
}

interface Props extends PostOptionHandlers {
  post: Post;
  sheet: ReturnType<typeof useSheet>;
  /** Without it there is no share tile. */
  onSharePost?: () => void;
  /** Leaves the author's name, the download and the repost out of the options of somebody else's post. */
  isBrief?: boolean;
}

/** What stands behind a post's three dots, for its author and for everybody else. */
export function PostOptions({
  post: given,
  sheet,
  onSharePost,
  isBrief,
  onChangeFollow,
  onHide,
  onOpenFullscreen,
  onEdit = (edited) => navigate(screens.editpost, { post: edited }),
  onBlocked,
  blockFailureText,
  onReported,
  onDeleted,
}: Props) {
  const strings = usePack(postStrings);
  const post = useShownPost(given);
  const isMine = isOwnPost(post, useCurrentUser()?.id);
  const confirmation = useSheet();
  const { visible, close, closeThen } = sheet;

  // After a failure the sheet stays open as it was.
  const follow = useSubmit(async (method: FollowMethod) => {
    await onChangeFollow?.(method, post);
    close();
  });

  async function block() {
    const author = post.createByUser;
    if (author && (await blockAuthor(author, blockFailureText))) onBlocked?.(author.id);
  }

  async function remove() {
    if (!(await deleteOwnPost(post))) return;
    confirmation.close();
    onDeleted?.(post);
  }

  const moreTiles: QuickTile[] =
    onOpenFullscreen && post.files.length > 0
      ? [
          {
            key: 'fullscreen',
            icon: 'maximize',
            label: strings.fullScreen,
            onPress: () => closeThen(() => onOpenFullscreen(post)),
          },
        ]
      : [];
  const shared = {
    isVisible: visible,
    onClose: close,
    onHidden: sheet.props.onHidden,
    moreTiles,
    isSharePost: onSharePost !== undefined,
    onSharePost: onSharePost && (() => closeThen(onSharePost)),
  };

  return isMine ? (
    <>
      <DeletePostModal
        {...shared}
        fansPost={post}
        onPressEdit={() => onEdit(post)}
        onSponsor={() => openSponsorPost(post)}
        onPressDeletePost={confirmation.open}
      />
      <DeleteStory
        isPost
        isVisible={confirmation.visible}
        onClose={confirmation.close}
        onPressDelete={remove}
      />
    </>
  ) : (
    <CustomModal
      {...shared}
      post={isBrief ? undefined : post}
      isFollowed={post.isFollowed}
      isProfilePage={!onChangeFollow}
      onJoinProfile={() => follow.submit('POST')}
      onUnjoinProfile={() => follow.submit('DELETE')}
      // The server toggles, so hiding a hidden post would bring it back.
      onHidePost={onHide && !post.alreadyHidden ? () => closeThen(() => onHide(post)) : undefined}
      onReportPost={() =>
        closeThen(() => navigate(screens.ReportPage, { postId: post.id, callBack: () => onReported?.(post) }))
      }
      onBlockUser={() => closeThen(block)}
    />
  );
}
