import { useRef } from 'react';

/** Holds one action back until a sheet has left the screen. For a sheet whose visibility is its caller's. */
export function useAfterHidden(close: () => void) {
  const pending = useRef<() => unknown>(undefined);

  function forget() {
    pending.current = undefined;
  }

  /** Closes it and runs `action` once it is gone: the way to open a screen, an alert or another sheet from it. */
  function closeThen(action: () => unknown) {
    pending.current = action;
    close();
  }

  function onHidden() {
    const action = pending.current;
    forget();
    action?.();
  }

  return { closeThen, onHidden, forget };
}
