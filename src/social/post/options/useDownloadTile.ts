/*
 * Builds the download tile for a post, or nothing when canDownloadPost refuses the post for the
 * current member.
 */
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { canDownloadPost } from '@/media/viewer/canDownloadPost';
import { downloadPostMedia } from '@/media/viewer/downloadPostMedia';
import type { Post } from '@/social/post/Post';
import { postStrings } from '@/social/post/postStrings';
import type { QuickActionProps } from '@/ui/buttons/QuickAction';

export type QuickTile = QuickActionProps & { key: string };

/** The download tile of an options sheet, when the member may save the post's media. */
export function useDownloadTile(
  post: Post | null | undefined,
  closeThen: (action: () => unknown) => void,
): QuickTile | undefined {
  const strings = usePack(postStrings);
  const userId = useCurrentUser()?.id;
  // This return has to stay below the hooks, since React needs the same hooks to run on every
  // render.
  if (!canDownloadPost(post, userId)) return undefined;
  return {
    key: 'download',
    icon: 'download',
    label: strings.downloadAction,
    // The download is handed to closeThen, so the caller's sheet decides when it starts.
    onPress: () => closeThen(() => downloadPostMedia(post, userId)),
  };
}
