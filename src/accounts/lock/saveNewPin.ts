import { getSecurityPin, setSecurityPin } from '@/core/storage/appLock';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { lockStrings } from './lockStrings';

/** Reads the PIN back, so that nobody relies on a lock that was never stored. Tells the member when it was not. */
export async function saveNewPin(pin: string): Promise<boolean> {
  await setSecurityPin(pin);
  const isSaved = (await getSecurityPin()) === pin;
  if (!isSaved) toast.show(getPack(lockStrings).pinNotSaved, toast.LONG);
  return isSaved;
}
