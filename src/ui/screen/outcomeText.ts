import { isRefusal } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';

import { formStrings } from './formStrings';

/** `refused` for a refusal. After any other failure it may have gone through, and the member is told so. */
export const outcomeText = (error: unknown, refused: string) =>
  isRefusal(error) ? refused : getPack(formStrings).maybeSent;
