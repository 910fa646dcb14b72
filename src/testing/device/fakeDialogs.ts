import type { AlertButton, AlertOptions } from 'react-native';

import { noteAnswer, noteTap } from '@/lib/lastTap';

import { isInFront } from './fakeApp';
import { reactNativeModule } from './reactNativeModule';

interface OpenAlert extends AlertOptions {
  title: string;
  message?: string;
  buttons: AlertButton[];
}

/** Tests answer at once what a member reads first. */
const takeTime = () => noteTap(0);

const MOST_LEFT_OPEN = 10;

/** One at most. */
const open: OpenAlert[] = [];
const toasts: string[] = [];

function closeNewest(): OpenAlert {
  const alert = open.pop();
  if (!alert) throw new Error('No alert is open');
  return alert;
}

export const fakeAlerts = {
  controls: {
    open,
    press(text: string) {
      const { title, buttons } = closeNewest();
      const button = buttons.find((candidate) => candidate.text === text);
      if (!button) throw new Error(`The alert "${title}" has no button "${text}"`);
      takeTime();
      button.onPress?.();
    },
    /** Android drops an alert that is asked for just as the app leaves the front. */
    lose: () => void open.pop(),
    /** The back button, or a tap outside. */
    dismiss() {
      takeTime();
      if (open.at(-1)?.cancelable !== false) closeNewest().onDismiss?.();
    },
  },
  /** Closes those that still wait for their turn too, but not without end. */
  reset() {
    for (let round = 0; round < MOST_LEFT_OPEN; round += 1) {
      takeTime();
      open.pop()?.onDismiss?.();
    }
    open.length = 0;
    // The next test taps at once.
    noteAnswer(0);
  },
  modules: reactNativeModule('Alert/Alert', {
    alert(
      title: string,
      message?: string,
      buttons: AlertButton[] = [{ text: 'OK' }],
      options?: AlertOptions,
    ) {
      // Behind another app, it is put aside where nothing finds it again.
      if (!isInFront()) return;
      // It is too long for a toast. The member reads it, and closes it.
      if (!title && message) {
        toasts.push(message);
        takeTime();
        return buttons[0]?.onPress?.();
      }
      // A new alert closes the one before it unread.
      open.pop()?.onDismiss?.();
      open.push({ title, message, buttons, ...options });
    },
  }),
};

export const fakeToasts = {
  controls: toasts,
  reset: () => void toasts.splice(0),
  modules: reactNativeModule('Components/ToastAndroid/ToastAndroid', {
    SHORT: 0,
    LONG: 1,
    /** Nobody reads one over another app, or with the display off. */
    show(text: string) {
      if (isInFront()) toasts.push(text);
    },
  }),
};
