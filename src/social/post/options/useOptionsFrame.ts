import { compact } from 'es-toolkit';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { canDownloadPost } from '@/media/viewer/canDownloadPost';
import { downloadPostMedia } from '@/media/viewer/downloadPostMedia';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import type { QuickActionProps } from '@/ui/buttons/QuickAction';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';

export type QuickTile = QuickActionProps & { key: string };

export interface OptionsFrameProps {
  isVisible: boolean;
  onClose: () => void;
  /** For a caller whose handlers wait until the sheet has hidden. */
  onHidden?: () => void;
  isSharePost?: boolean;
  /** Runs at once, and leaves the closing to the caller. */
  onSharePost?: () => void;
  /** Further tiles. Each closes the sheet itself. */
  moreTiles?: QuickTile[];
}

/** What a post's two option sheets have in common: how they close, and the tiles that follow their first. */
export function useOptionsFrame(
  { isVisible, onClose, onHidden, isSharePost, onSharePost, moreTiles = [] }: OptionsFrameProps,
  post: Post | null | undefined,
  shareLabel: string,
) {
  const { cancel } = useStrings();
  const strings = usePack(postStrings);
  const userId = useCurrentUser()?.id;
  const { closeThen, onHidden: runPending } = useAfterHidden(onClose);

  const tiles = compact<QuickTile | false | undefined>([
    isSharePost && { key: 'share', icon: 'share-2', label: shareLabel, onPress: () => onSharePost?.() },
    canDownloadPost(post, userId) && {
      key: 'download',
      icon: 'download',
      label: strings.downloadAction,
      onPress: () => closeThen(() => downloadPostMedia(post, userId)),
    },
    ...moreTiles,
  ]);

  function finishHiding() {
    runPending();
    onHidden?.();
  }

  return {
    closeThen,
    tiles,
    sheet: { visible: isVisible, onClose, onHidden: finishHiding, cancelLabel: cancel },
  };
}
