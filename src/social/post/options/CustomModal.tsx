import { compact } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';

import { useDownloadTile, type QuickTile } from './useDownloadTile';
import { useRepostRemoval } from './useRepostRemoval';

interface Props {
  isVisible: boolean;
  onClose: () => void;
  /** For a caller whose handlers wait until the sheet has hidden. */
  onHidden?: () => void;
  /** Adds the author's name, the download and the removal of the member's repost. */
  post?: Post | null;
  isFollowed: boolean;
  /** Leaves out the follow tile. */
  isProfilePage?: boolean;
  /** Further tiles. Each closes the sheet itself. */
  moreTiles?: QuickTile[];
  isSharePost?: boolean;
  onJoinProfile?: () => void;
  onUnjoinProfile?: () => void;
  onSharePost?: () => void;
  onHidePost?: () => void;
  onReportPost: () => void;
  onBlockUser: () => void;
  onRepostRemoved?: (postId: string) => void;
}

/** The options of somebody else's post. The caller's handlers close it. */
export function CustomModal({
  isVisible,
  onClose,
  onHidden,
  post,
  isFollowed,
  isProfilePage,
  moreTiles = [],
  isSharePost,
  onJoinProfile,
  onUnjoinProfile,
  onSharePost,
  onHidePost,
  onReportPost,
  onBlockUser,
  onRepostRemoved,
}: Props) {
  const common = useStrings();
  const strings = usePack(postStrings);
  const own = useAfterHidden(onClose);
  const download = useDownloadTile(post, own.closeThen);
  const removeRepost = useRepostRemoval(post, onClose, onRepostRemoved);
  const username = post?.createByUser?.username;

  const follow: QuickTile = isFollowed
    ? {
        key: 'follow',
        icon: 'user-check',
        label: common.title_unfollow,
        active: true,
        onPress: () => onUnjoinProfile?.(),
      }
    : { key: 'follow', icon: 'user-plus', label: common.title_follow, onPress: () => onJoinProfile?.() };
  const quick = compact<QuickTile | false | undefined>([
    !isProfilePage && follow,
    isSharePost && {
      key: 'share',
      icon: 'share-2',
      label: strings.sharePost,
      onPress: () => onSharePost?.(),
    },
    download,
    ...moreTiles,
  ]);

  return (
    <BrandActionSheet
      visible={isVisible}
      onClose={onClose}
      onHidden={() => {
        own.onHidden();
        onHidden?.();
      }}
      eyebrow={username ? `${strings.postBy} @${username}` : strings.postOptions}
      quick={quick}
      danger={
        <>
          <BrandSheetRow icon="flag" label={strings.ReportPost} danger onPress={onReportPost} />
          <BrandSheetRow icon="slash" label={strings.blockUser} danger last onPress={onBlockUser} />
        </>
      }
      cancelLabel={common.cancel}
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
