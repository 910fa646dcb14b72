import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { corvXStrings } from '@/services/rides/corvXStrings';

const IS_CODE = /^[A-Z_]+$/;

/** Words why somebody has cancelled: a driver picks a code, and others write it themselves. */
export function useCancelReason() {
  const strings = usePack(corvXStrings);
  return (reason: string | undefined) =>
    reason && (lookUp(strings, `why_${reason}`) ?? (IS_CODE.test(reason) ? undefined : reason));
}
