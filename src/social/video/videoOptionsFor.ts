/*
 * Builds the "more" menu of a video, with one set of entries for the member's own post and another
 * for someone else's. Entries common to both are gathered in `shared` and spread into the middle
 * of either list. The handlers close over the post and the strings read when the menu is built.
 */
import { noop } from 'es-toolkit';

import { getPack } from '@/i18n/usePack';
import { hasVideo } from '@/media/video/hasVideo';
import { startSubtitles } from '@/media/video/subtitles/startSubtitles';
import { toggleSubtitles } from '@/media/video/subtitles/subtitlesPref';
import { videoStrings } from '@/media/video/videoStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { deleteOwnPost } from '@/social/post/actions/deleteOwnPost';
import { switchPost } from '@/social/post/actions/switchPost';
import type { Post } from '@/social/post/Post';
import { blockUser } from '@/social/safety/safetyApi';
import type { IconName } from '@/ui/icons/Icon';
import { toast } from '@/ui/toast';

export interface VideoOption {
  key: string;
  label: string;
  icon: IconName;
  onPress: () => unknown;
  danger?: true;
}

interface Viewing {
  isOwn: boolean;
  /**
   * Called with the post's id as soon as the member picks "not interested", before the request is
   * sent.
   */
  onHidden: (postId: string) => void;
}

export const promoteVideo = () => navigate(screens.adsManager);
export const reportVideo = (postId: string) => navigate(screens.ReportPage, { postId });

/** The entries of a video's "more" menu, in order. */
export function videoOptionsFor(post: Post, { isOwn, onHidden }: Viewing): VideoOption[] {
  const strings = getPack(videoStrings);

  // On an own video this starts subtitles for that post. On another's it flips the member's
  // preference, and the value returned by the toggle picks the message.
  function switchCaptions() {
    if (isOwn) startSubtitles(post.id);
    else toast.show(toggleSubtitles() ? strings.captionsOn : strings.captionsOff);
  }

  // Deletes only after a confirmed question. A failing deletion is not caught here, so it rejects
  // the promise that `onPress` returns.
  async function askToDelete() {
    const question = {
      title: strings.deletePostTitle,
      message: strings.deletePostConfirm,
      confirmText: strings.delete,
    };
    if (await confirmAlert({ ...question, cancelText: strings.Cancel, destructive: true }))
      await deleteOwnPost(post);
  }

  function hide() {
    // After a failure it stays out of this page all the same.
    onHidden(post.id);
    switchPost(post, 'alreadyHidden', true).catch(noop);
  }

  async function block() {
    try {
      // Prefers the id of the embedded user and falls back to `createByUserId` when there is none.
      await blockUser(post.createByUser?.id ?? post.createByUserId ?? '');
    } catch {
      // Only a failure is reported here; success shows no message.
      toast.show(strings.blockFailed);
    }
  }

  const shared: VideoOption[] = [
    {
      key: 'creategroup',
      label: strings.createGroup,
      icon: 'users',
      onPress: () => navigate(screens.createGroup),
    },
  ];
  // Must run before the lists below are built, since they copy `shared` by spreading it.
  if (hasVideo(post))
    shared.push({ key: 'captions', label: strings.captions, icon: 'type', onPress: switchCaptions });

  // An own video gives promote, creategroup, captions, edit, delete; another's gives
  // notinterested, report, creategroup, captions, block.
  return isOwn
    ? [
        { key: 'promote', label: strings.promote, icon: 'trending-up', onPress: promoteVideo },
        ...shared,
        {
          key: 'edit',
          label: strings.edit,
          icon: 'edit-2',
          onPress: () => navigate(screens.editpost, { post }),
        },
        { key: 'delete', label: strings.delete, icon: 'trash-2', onPress: askToDelete, danger: true },
      ]
    : [
        { key: 'notinterested', label: strings.notInterested, icon: 'eye-off', onPress: hide },
        { key: 'report', label: strings.reportShort, icon: 'flag', onPress: () => reportVideo(post.id) },
        ...shared,
        { key: 'block', label: strings.block, icon: 'slash', onPress: block, danger: true },
      ];
}
