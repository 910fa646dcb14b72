import { getPack } from '@/i18n/usePack';

import { formStrings } from './formStrings';
import { isNotSent } from './isNotSent';

/** `refused` for a refusal, and for what was never sent. After any other failure it may have gone through, and the member is told so. */
export const outcomeText = (error: unknown, refused: string) =>
  isNotSent(error) ? refused : getPack(formStrings).maybeSent;
