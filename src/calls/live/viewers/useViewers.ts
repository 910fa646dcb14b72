/*
 * Polls the viewers of a live while its sheet shows, and lets a member act on them. `follow`,
 * `mute` and `kick` wait for the server before they touch the loaded list, so a rejected request
 * leaves the list as it was and reaches the caller. A kick also arms one early reread, besides the
 * usual poll.
 */
import { useState } from 'react';

import { kickLiveViewer, muteLiveViewer } from '@/calls/live/liveApi';
import { liveStrings } from '@/calls/live/liveStrings';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useInterval } from '@/lib/useInterval';
import { confirmAlert } from '@/platform/confirmAlert';
import { changeFollow } from '@/social/post/actions/followUser';

import type { LiveViewerInfo } from './LiveViewerInfo';
import { useLiveViewers } from './useLiveViewers';

const POLL_MS = 5000;
/** The room needs a moment to let somebody go. */
const REREAD_MS = 1500;

export type ViewerActions = Pick<ReturnType<typeof useViewers>, 'follow' | 'mute' | 'kick'>;

/** The viewers of a live for its sheet, with what a member can do about them. */
export function useViewers(liveId: string, isHost: boolean, visible: boolean) {
  const strings = usePack(liveStrings);
  const { cancel } = useStrings();
  const list = useLiveViewers(liveId, visible, POLL_MS);
  const [hasRemoved, setRemoved] = useState(false);

  // The first tick clears `hasRemoved`, which turns the delay back into `null`, so the list is
  // read once after a removal and not every 1500 ms.
  useInterval(
    () => {
      setRemoved(false);
      void list.reload();
    },
    hasRemoved ? REREAD_MS : null,
  );

  // Works on the list as it is when the answer arrives, not as it was at the tap. An id that has
  // left the list changes nothing.
  const patch = (id: string, fields: Partial<LiveViewerInfo>) =>
    list.update((now) => ({
      ...now,
      viewers: now.viewers.map((viewer) => (viewer.id === id ? { ...viewer, ...fields } : viewer)),
    }));

  async function follow({ id, iFollow }: LiveViewerInfo) {
    const { followed } = await changeFollow(id, iFollow ? 'DELETE' : 'POST');
    // The answer decides, not the flip of `iFollow`. For a host, `hostFollows` is the same fact
    // and has to move along, or the viewer's tag would lag behind.
    patch(id, { iFollow: followed, ...(isHost && { hostFollows: followed }) });
  }

  async function mute({ id, muted }: LiveViewerInfo) {
    await muteLiveViewer(liveId, id, !muted);
    patch(id, { muted: !muted });
  }

  /** Answers whether the viewer is gone. */
  async function kick({ id, username }: LiveViewerInfo): Promise<boolean> {
    const isSure = await confirmAlert({
      title: fill(strings.liveKickTitle, { name: username }),
      message: strings.liveKickBody,
      cancelText: cancel,
      confirmText: strings.liveKick,
      destructive: true,
    });
    if (!isSure) return false;
    await kickLiveViewer(liveId, id);
    // `count` is kept apart from `viewers`, so both are changed here. A count of 0 stays 0.
    list.update(({ count, viewers }) => ({
      count: Math.max(0, count - 1),
      viewers: viewers.filter((viewer) => viewer.id !== id),
    }));
    setRemoved(true);
    return true;
  }

  return { list, follow, mute, kick };
}
