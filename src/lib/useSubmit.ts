import { useState } from 'react';

import { onAccountChange } from './accountChange';
import { createFormLink, type FormLink } from './createFormLink';
import { createStore, type Store } from './createStore';
import { useReopened } from './reopened';
import { lastErrorOf } from './typedTexts';
import { keyOfWhat, useIsUnderWay, type What } from './underWay';
import { usePrepared, type Preparation } from './usePrepared';
import { useSender } from './useSender';
import { useStore } from './useStore';

/** What the kit's `Form`, and so `BrandScreen` and `Sheet`, take as `sending`. */
export interface Sending {
  busy: boolean;
  form: FormLink;
  /** What is sent, as `useTyped` keeps it. */
  what?: What;
}

export interface Submit<Args extends unknown[]> extends Sending {
  /** Does nothing while an earlier call runs. Safe to hand to `onPress`: it never throws. */
  submit: (...args: Args) => void;
  /** What the last call threw, until the next call or `clearError`. */
  error: unknown;
  clearError: () => void;
}

type Done<Result> = Exclude<Awaited<Result>, false>;

/** For a form. */
export interface SubmitOptions<Result> {
  /**
   * What is sent, such as `['address', id]`. One sending of it runs at a time, also after the member left the form and
   * came back. `useTyped` keeps their text under the same name.
   */
  what?: What;
  /** Off where the action itself sees to that. */
  isAlone?: boolean;
  /** Runs wherever the member is by then. */
  onError?: (error: unknown) => unknown;
  /**
   * Closes the form, goes back, opens what was made: at once, or when the member comes back to the form, and never once
   * they have left it. What must follow in any case belongs into the action. An action that answers false has sent
   * nothing, because a field is missing, and is not done.
   */
  onDone?: (result: Done<Result>) => unknown;
  /** It only leads on to the next step, so whoever has left the form hears no word of its success. */
  isStep?: boolean;
  /** For what cannot be looked for once it is sent: the kit's `mayRepeat`, which asks after a lost answer. */
  mayRepeat?: (lastError: unknown) => Promise<boolean>;
  /** What is still being prepared, such as the upload of a photo. It is waited for. If it fails, nothing is sent. */
  after?: readonly Preparation[];
}

interface SubmitState {
  busy: boolean;
  error: unknown;
}

const AT_REST: SubmitState = { busy: false, error: undefined };

const createSubmitState = () => createStore(AT_REST);

interface Endings<Result> {
  onError?: (error: unknown) => unknown;
  onDone?: (result: Result) => unknown;
}

async function runLocked<Result>(
  state: Store<SubmitState>,
  work: () => Result,
  { onError, onDone }: Endings<Awaited<Result>> = {},
) {
  if (state.get().busy) return;
  state.set({ busy: true, error: undefined });
  // A request dropped by an account switch never settles, and would hold the lock for good.
  const stopWatching = onAccountChange(() => state.set(AT_REST));
  let end: () => unknown;
  try {
    const result = await work();
    state.set(AT_REST);
    end = () => onDone?.(result);
  } catch (error) {
    state.set({ busy: false, error });
    end = () => onError?.(error);
  } finally {
    stopWatching();
  }
  end();
}

const createPlace = (key: string | undefined) => ({
  key,
  state: createSubmitState(),
  form: createFormLink(),
});

/** Locks from the first tap until `action` ends. Show a failure through `onError` or from `error`. */
export function useSubmit<Args extends unknown[], Result>(
  action: (...args: Args) => Result,
  options: SubmitOptions<Result> | SubmitOptions<Result>['onError'] = {},
): Submit<Args> {
  const {
    what,
    isAlone = true,
    isStep = false,
    after,
    mayRepeat,
    onError,
    onDone,
  } = typeof options === 'function' ? { onError: options } : options;
  // One sheet may serve every row of a list. The next record is open while another is on its way.
  const key = what && isAlone ? keyOfWhat(what) : undefined;
  const [place, setPlace] = useState(() => createPlace(key));
  if (place.key !== key) setPlace(createPlace(key));
  const { state, form } = place;
  const { busy, error } = useStore(state);
  const isUnderWay = useIsUnderWay(what);
  const begin = useSender(form, what, isAlone);
  useReopened(isAlone ? what : undefined, form, onDone);
  const whenPrepared = usePrepared(action, after);

  function submit(...args: Args) {
    const { busy: isLocked, error: shownError } = state.get();
    // The form may show another record by now.
    const lastError = what ? lastErrorOf(what) : shownError;
    const sending = isLocked ? undefined : begin();
    if (!sending) return;
    const send = () => whenPrepared(args);
    async function sendOnceSure() {
      return (await mayRepeat?.(lastError)) ? send() : false;
    }
    void runLocked(state, mayRepeat ? sendOnceSure : send, {
      onDone(result) {
        if (result !== false) return sending.succeed(result as Done<Result>, onDone, isStep);
        if (mayRepeat) state.update((now) => ({ ...now, error: lastError }));
        return sending.cancel();
      },
      onError: (reason) => sending.fail(reason, () => onError?.(reason)),
    });
  }

  return {
    busy: busy || isUnderWay,
    error,
    form,
    what,
    submit,
    clearError: () => state.update((now) => ({ ...now, error: undefined })),
  };
}
