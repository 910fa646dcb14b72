import { Alert } from 'react-native';

import { hasJustTapped, noteAnswer, noteTap } from '@/lib/lastTap';
import { noteTold } from '@/lib/told';

import { appState } from './appState';
import { areAlertsHeld, showOnceSeen } from './heldAlerts';
import { okText } from './okText';

export interface AlertButton {
  text: string;
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

export interface AlertOptions {
  title: string;
  message?: string;
  /** Android has room for three. Without any, the alert has one "OK". */
  buttons?: readonly [AlertButton, AlertButton?, AlertButton?];
  /** Whether the back button or a tap outside closes the alert. On when `onDismiss` is given. */
  cancelable?: boolean;
  onDismiss?: () => void;
}

/** The first of them is on screen while `closeOpen` is there. */
const waiting: AlertOptions[] = [];
let closeOpen: ((handler?: () => void) => void) | undefined;

/** React Native loses an alert that is asked for behind another app, and closes the one before it unread. */
function showNext() {
  const [next] = waiting;
  if (closeOpen || !next || appState.current() !== 'active') return;
  if (areAlertsHeld.get()) return showOnceSeen(showNext);

  const {
    title,
    message,
    buttons = [{ text: okText.get() }],
    onDismiss,
    cancelable = onDismiss !== undefined,
  } = next;
  function close(handler = onDismiss) {
    if (closeOpen !== close) return;
    closeOpen = undefined;
    waiting.shift();
    try {
      handler?.();
    } finally {
      showNext();
    }
  }
  /** What a double tap has answered before anybody could read it is asked again. */
  function answer(handler?: () => void) {
    if (closeOpen !== close) return;
    const isRead = !hasJustTapped();
    // The next tap may fall on the question that comes now, or on what lies beneath.
    noteTap();
    noteAnswer();
    if (isRead) return close(handler);
    closeOpen = undefined;
    showNext();
  }
  closeOpen = close;
  Alert.alert(
    title,
    message,
    buttons
      .filter((button) => button !== undefined)
      .map(({ onPress = () => {}, ...button }) => ({ ...button, onPress: () => answer(onPress) })),
    { cancelable, onDismiss: () => answer() },
  );
}

appState.subscribe((status) => {
  if (status !== 'active') return;
  // One that was asked for just as the app left was lost, and nothing tells. Whatever is still open closes for it.
  closeOpen = undefined;
  // The app lock hears of the return as well, and comes first.
  void Promise.resolve().then(showNext);
});

/** Shows an alert as soon as the app is in front and those before it have been answered. */
export function showAlert(options: AlertOptions): void {
  noteTold();
  waiting.push(options);
  showNext();
}

/** Call when the app's screens have gone, and with them the open alert. It counts as dismissed. */
export const dropOpenAlert = () => closeOpen?.();
