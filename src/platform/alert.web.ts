import { hasJustTapped, noteAnswer, noteTap } from '@/lib/lastTap';
import { noteTold } from '@/lib/told';

import type { dropOpenAlert as dropNativeAlert, showAlert as showNativeAlert } from './alert';
import { showDialog } from './browser/showDialog';
import { showOnceSeen } from './heldAlerts';
import { okText } from './okText';

// Comes after the answer: the next tap may fall on the next question. Only for a finger, as browser tests use a mouse.
window.addEventListener('click', ({ pointerType }) => pointerType === 'touch' && noteTap());

export const showAlert: typeof showNativeAlert = (options) => {
  const {
    title,
    message,
    buttons = [{ text: okText.get() }],
    onDismiss,
    cancelable = onDismiss !== undefined,
  } = options;
  noteTold();
  const actions = buttons
    .filter((button) => button !== undefined)
    .map(({ text, style, onPress }) => ({ text, style, value: onPress }));

  showOnceSeen(
    () =>
      void showDialog({
        role: 'alertdialog',
        title,
        message,
        actions,
        dismissal: cancelable ? { value: onDismiss } : undefined,
      }).then((handler) => {
        if (hasJustTapped()) return showAlert(options);
        noteAnswer();
        handler?.();
      }),
  );
};

/** An alert is part of the page, and goes with it. */
export const dropOpenAlert: typeof dropNativeAlert = () => {};
