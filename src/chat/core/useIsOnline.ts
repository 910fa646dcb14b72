import { checkUserOnline } from '@/core/format/checkUserOnline';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';

/** Nothing announces that a member has left, so their last sign of life has to run out here. */
export const useIsOnline = (onlineAt: string | undefined) =>
  useStore(minuteClock, () => checkUserOnline(onlineAt));
