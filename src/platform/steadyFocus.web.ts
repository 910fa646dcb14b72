import { UIManager } from 'react-native';

// A window that closes gives the focus back to the button that opened it. A list may have lent that to a row further down
// by then, and the browser would scroll there.
Object.assign(UIManager, {
  focus(element: HTMLElement) {
    // A plain box can be focused only with one.
    if (element.tabIndex < 0 && element !== document.body) element.tabIndex = -1;
    element.focus({ preventScroll: !element.matches('input, textarea') });
  },
});

export type NothingToInstall = never;
