import { watchAccount } from './accountChange';
import { wasToldLately, watchTold } from './told';

/** Where the kit shows a form. */
export interface FormView {
  isInView: () => boolean;
  /** Tells the member, who is elsewhere by now. */
  tellFailure: (failure: UnseenFailure) => void;
  tellSuccess: () => void;
  /** What was typed there has arrived. */
  settle: () => void;
}

export interface UnseenFailure {
  error: unknown;
  /** What they typed will be there when they come back. */
  isKept: boolean;
}

/** Whoever sends the form. */
export interface FormSender {
  isMounted: () => boolean;
  /** Whether it still shows what was sent, and not another record. */
  isSame: () => boolean;
}

/**
 * Joins what is sent to the form that it is sent from: the kit's `Form` says where that stands, so that the answer
 * finds the member.
 */
export function createFormLink() {
  const views = new Set<FormView>();
  /** Where the last sending began. The kit may know of no form; then all that counts is whether its sender is there. */
  let origin: FormView | undefined;
  let sender: FormSender | undefined;
  let waiting: (() => unknown) | undefined;
  /** What was sent has arrived before their eyes, and may have closed the form. */
  let hasMovedOn = false;
  /** An account switch drops what is on its way without an end. */
  let isOnItsWay = () => false;

  const find = () => Array.from(views).find((view) => view.isInView());
  const isStillOpen = () =>
    origin !== undefined && (views.has(origin) || (views.size > 0 && sender?.isSame()));
  const isInView = () =>
    origin ? Boolean(isStillOpen()) && find() !== undefined : (sender?.isMounted() ?? false);

  return {
    /** This very moment, also before it has been drawn. */
    isBusy: () => isOnItsWay(),

    /** By the kit, for as long as the form shows. Call the result when it has gone. */
    show(view: FormView) {
      views.add(view);
      return () => {
        views.delete(view);
        if (views.size === 0) waiting = undefined;
      };
    },

    /** By the kit, when the member has come back to the form. */
    onReturn() {
      if (!find()) return;
      const move = waiting;
      waiting = undefined;
      move?.();
    },

    begin(by: FormSender) {
      sender = by;
      origin = find();
      waiting = undefined;
      hasMovedOn = false;
      isOnItsWay = watchAccount();
    },

    end: () => void (isOnItsWay = () => false),

    isInView,

    /** Whether the member has gone from the form before the answer came. */
    wasLeft: () => !hasMovedOn && !isInView(),

    /** Whether the member looks at the form, also when nothing was sent from it. */
    isShown: () => find() !== undefined,

    /** Moves on at once, or when the member comes back to the form, and never once they have left it for good. */
    moveOn(move: () => unknown) {
      if (isInView()) {
        hasMovedOn = true;
        move();
      } else if (isStillOpen()) waiting = move;
    },

    settle() {
      if (isStillOpen()) for (const view of views) view.settle();
    },

    /** For a member who would have known by what comes next, and is elsewhere. */
    succeed() {
      if (!isInView() && !wasToldLately()) origin?.tellSuccess();
    },

    /** Runs `tell`, and speaks up by itself should that have told a member who is elsewhere nothing. */
    fail(failure: UnseenFailure, tell: () => unknown) {
      const wasTold = watchTold();
      const unseenIn = isInView() ? undefined : origin;
      tell();
      if (unseenIn && !wasTold()) unseenIn.tellFailure(failure);
    },
  };
}

export type FormLink = ReturnType<typeof createFormLink>;
