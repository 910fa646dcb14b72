import { createContext, use } from 'react';

/** Of the form around a control, while what stands in it is on its way. */
export interface FormState {
  /** As drawn: nothing in it can be changed. */
  isClosed: boolean;
  /** Whether the member may leave it meanwhile, since the answer finds them. */
  canLeave: boolean;
  /** It has been closed for long enough to look so. */
  isDimmed: boolean;
  /** As it is this very moment, which a tap in the same frame must ask. */
  isBusy: () => boolean;
}

export const DIMMED = { opacity: 0.55 };

/** Set by the kit's `Form`. A window of its own, such as a sheet, begins anew. */
export const Closing = createContext<FormState | undefined>(undefined);

/** Turns a handler off while the form is closed. */
export function useClosing() {
  const form = use(Closing);

  function unlessClosed<Args extends unknown[]>(handler: ((...args: Args) => unknown) | null | undefined) {
    if (!form || !handler) return handler ?? undefined;
    return (...args: Args) => {
      if (!form.isBusy()) handler(...args);
    };
  }

  return { isClosed: form?.isClosed ?? false, isDimmed: form?.isDimmed ?? false, unlessClosed };
}
