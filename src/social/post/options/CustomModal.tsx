/*
 * Offers what the member can do with somebody else's post, as quick tiles, plain rows and a danger
 * section. The sheet's own props and the shared tiles come from useOptionsFrame, while
 * useRepostRemoval hands over a callback only as long as there is a repost to take back. Follow,
 * hide, report and block go straight to the caller, but a download closes the sheet itself, and a
 * repost removal closes it after a success.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';

import { useOptionsFrame, type OptionsFrameProps, type QuickTile } from './useOptionsFrame';
import { useRepostRemoval } from './useRepostRemoval';

interface Props extends OptionsFrameProps {
  /** Adds the author's name, the download and the removal of the member's repost. */
  post?: Post | null;
  isFollowed: boolean;
  /** Leaves out the follow tile. */
  isProfilePage?: boolean;
  onJoinProfile?: () => void;
  onUnjoinProfile?: () => void;
  onHidePost?: () => void;
  onReportPost: () => void;
  onBlockUser: () => void;
  onRepostRemoved?: (postId: string) => void;
}

/** The options of somebody else's post. The caller's handlers close it. */
export function CustomModal({
  post,
  isFollowed,
  isProfilePage,
  onJoinProfile,
  onUnjoinProfile,
  onHidePost,
  onReportPost,
  onBlockUser,
  onRepostRemoved,
  ...frame
}: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const { sheet, tiles } = useOptionsFrame(frame, post, strings.sharePost);
  // Undefined removes the repost row, and the hide row, when there is one, then becomes the last
  // of its group.
  const removeRepost = useRepostRemoval(post, frame.onClose, onRepostRemoved);
  const username = post?.createByUser?.username;

  // Both states share the key 'follow', so a list keyed by it keeps one tile when isFollowed
  // flips. Only the followed state is marked active.
  const follow: QuickTile = isFollowed
    ? {
        key: 'follow',
        icon: 'user-check',
        label: common.title_unfollow,
        active: true,
        onPress: () => onUnjoinProfile?.(),
      }
    : { key: 'follow', icon: 'user-plus', label: common.title_follow, onPress: () => onJoinProfile?.() };

  return (
    <BrandActionSheet
      {...sheet}
      eyebrow={username ? `${strings.postBy} @${username}` : strings.postOptions}
      quick={isProfilePage ? tiles : [follow, ...tiles]}
      danger={
        <>
          <BrandSheetRow icon="flag" label={strings.ReportPost} danger onPress={onReportPost} />
          <BrandSheetRow icon="slash" label={strings.blockUser} danger last onPress={onBlockUser} />
        </>
      }
    >
      {onHidePost && (
        <BrandSheetRow icon="eye-off" label={strings.Hidepost} last={!removeRepost} onPress={onHidePost} />
      )}
      {removeRepost && (
        <BrandSheetRow icon="repeat" label={strings.removeRepost} last onPress={removeRepost} />
      )}
    </BrandActionSheet>
  );
}
