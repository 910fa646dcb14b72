import type { Unsubscribe } from '@/lib/createEmitter';
import { enterInUse, type Place } from '@/navigation/inUse';

import { askToDropTexts } from './askToLeave';

/** Keeps a field's screen in use while its text is another one than before the member typed. */
export function createTypedMark() {
  let before: string | undefined;
  let leave: Unsubscribe | undefined;

  function settle() {
    leave?.();
    leave = undefined;
    before = undefined;
  }

  return {
    type(shown: string, text: string, place: Place) {
      before ??= shown;
      if (text === before) settle();
      else leave ??= enterInUse({ ...place, kind: 'form', ask: askToDropTexts, settle });
    },
    /** The text was changed from outside, as after it was sent. */
    show(text: string) {
      if (text === before) settle();
    },
    settle,
  };
}
