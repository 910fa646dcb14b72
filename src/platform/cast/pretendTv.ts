import { createStore } from '@/lib/createStore';
import type { CastDevice } from '@/platform/cast/Cast';
import { confirmAlert } from '@/platform/confirmAlert';
import { recordSandboxCall } from '@/platform/sandbox/recordSandboxCall';

/** A browser has no cast kit, so it connects to a TV that only tells the sandbox what it was given. */
export const pretendTv = createStore<CastDevice | null>(null);

export async function togglePretendTv() {
  const isConnected = pretendTv.get() !== null;
  const confirmed = await confirmAlert({
    title: 'Living room TV',
    cancelText: 'Cancel',
    confirmText: isConnected ? 'Stop casting' : 'Connect',
  });
  if (!confirmed) return;
  let hasFilm = false;
  pretendTv.set(
    isConnected
      ? null
      : {
          async play(media, startSeconds) {
            const isFilm = media.metadata.type === 'movie';
            if (hasFilm && !isFilm) return false;
            hasFilm = isFilm;
            recordSandboxCall('cast', 'play', { media, startSeconds });
            return true;
          },
        },
  );
}
