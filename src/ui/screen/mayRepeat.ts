import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { confirmAlert } from '@/platform/confirmAlert';

import { formStrings } from './formStrings';
import { isNotSent } from './isNotSent';

/**
 * For what cannot be looked for once it is sent, such as a ticket: `useSubmit(send, { mayRepeat })` asks the member
 * before the same goes out again after a lost answer.
 */
export async function mayRepeat(lastError: unknown): Promise<boolean> {
  if (lastError === undefined || isNotSent(lastError)) return true;
  const { maybeSent, sendAgain } = getPack(formStrings);
  return confirmAlert({ title: maybeSent, confirmText: sendAgain, cancelText: getStrings().cancel });
}
