import { getPack } from '@/i18n/usePack';
import type { InUseKind } from '@/navigation/inUse';
import { confirmAlert } from '@/platform/confirmAlert';

import { leaveStrings } from './leaveStrings';

/** Whether the member lets go of what they are in the middle of. */
export function askToLeave(kind: InUseKind): Promise<boolean> {
  const strings = getPack(leaveStrings);
  return confirmAlert({
    title: strings[`${kind}Title`],
    message: strings[`${kind}Loss`],
    cancelText: strings.stay,
    confirmText: strings.leave,
    destructive: true,
  });
}

/** For whatever was typed: one question stands for all of it. */
export const askToDropTexts = () => askToLeave('form');
