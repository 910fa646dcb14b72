import { getPack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import type { InUseKind } from '@/navigation/inUse';
import { confirmAlert } from '@/platform/confirmAlert';

import { leaveStrings } from './leaveStrings';

const open = createAccountStore(() => new Map<InUseKind, Promise<boolean>>());

/**
 * Whether the member lets go of what they are in the middle of. A push may ask while the question of the back button is
 * still there, and one answer does for both.
 */
export function askToLeave(kind: InUseKind): Promise<boolean> {
  const questions = open.get();
  const strings = getPack(leaveStrings);
  const answer =
    questions.get(kind) ??
    confirmAlert({
      title: strings[`${kind}Title`],
      message: strings[`${kind}Loss`],
      cancelText: strings.stay,
      confirmText: strings.leave,
      destructive: true,
    }).finally(() => questions.delete(kind));
  questions.set(kind, answer);
  return answer;
}

/** For whatever was typed: one question stands for all of it. */
export const askToDropTexts = () => askToLeave('form');
