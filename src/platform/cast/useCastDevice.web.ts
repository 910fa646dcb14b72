/*
 * Offers the pretend TV under the native version's names, and redraws when it connects or
 * disconnects.
 */
import { useStore } from '@/lib/useStore';
import type { CastDevice } from '@/platform/cast/Cast';
import { pretendTv } from '@/platform/cast/pretendTv';

export { castProgress } from '@/platform/cast/pretendTv';

export function useCastDevice(): CastDevice | null {
  return useStore(pretendTv);
}
