import { isCancel } from 'axios';

import { watchAccount } from './accountChange';
import type { FormLink } from './createFormLink';
import { failedSendings, lateAnswers } from './lateAnswers';
import { findReopened } from './reopened';
import { noteSent, noteUnsent } from './typedTexts';
import { beginSending, keyOfWhat, type What } from './underWay';
import { useIsMounted } from './useIsMounted';
import { useNewest } from './useNewest';

const nothing = () => undefined;

/** One sending of the same at a time, whose answer finds the member. `isAlone` is off where the work sees to that. */
export function useSender(form: FormLink, what: What | undefined, isAlone: boolean) {
  const isMounted = useIsMounted();
  const newestKey = useNewest(what && keyOfWhat(what));

  /** Gives nothing while the same is under way from elsewhere. */
  return function begin() {
    const release = what && isAlone ? beginSending(what) : nothing;
    if (!release) return undefined;
    const isSameMember = watchAccount();
    const key = what && keyOfWhat(what);
    form.begin({ isMounted, isSame: () => key !== undefined && key === newestKey() });

    /** Answers whether anything may follow: what belongs to an account ends with it. */
    function end() {
      release?.();
      form.end();
      const isOwn = isSameMember();
      if (isOwn && form.wasLeft()) lateAnswers.emit();
      return isOwn || what === undefined;
    }

    return {
      /** There was nothing to send yet. */
      cancel: () => void end(),

      succeed<Result>(result: Result, onDone?: (result: Result) => unknown, isStep = false) {
        if (!end()) return;
        const follow = findReopened(what, form);
        if (what) noteSent(what, isMounted());
        form.settle();
        if (!onDone) return;
        if (!isStep && !follow) form.succeed();
        form.moveOn(() => onDone(result));
        follow?.(result);
      },

      fail(error: unknown, tell: () => unknown) {
        // Leaving an account calls off its uploads, and whoever is there by then has nothing to do with them.
        if (!end() || (!isSameMember() && isCancel(error))) return;
        const isKept = what !== undefined && noteUnsent(what, error);
        form.fail({ error, isKept }, tell);
        failedSendings.emit(error);
      },
    };
  };
}
