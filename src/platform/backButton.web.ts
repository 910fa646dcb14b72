import type { BackButton } from './backButton';

let handlers: (() => boolean)[] = [];
let defaultHandler: (() => void) | undefined;

// An open modal stops this event at the document, so it gets the press first, as on Android.
window.addEventListener('keyup', ({ key }) => {
  if (key === 'Escape' && !handlers.some((handler) => handler())) defaultHandler?.();
});

export const backButton: BackButton = {
  subscribe(handler) {
    handlers = [handler, ...handlers];
    return () => {
      handlers = handlers.filter((other) => other !== handler);
    };
  },
  setDefault(handler) {
    defaultHandler = handler;
  },
  // A page may not close a tab that it did not open.
  exitApp() {},
};
