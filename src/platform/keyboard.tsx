import type { RefObject } from 'react';
import { TextInput, type TextInputInstance } from 'react-native';
import { KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  useKeyboardState,
} from 'react-native-keyboard-controller';

const WINDOW_CHANGES_MS = 150;

/**
 * Puts the cursor into a field and opens the keyboard. Android's Back hides the keyboard but leaves the cursor, and a
 * field that has the cursor asks for nothing.
 */
export function focusField({ current }: RefObject<TextInputInstance | null>): void {
  if (current?.isFocused() && !KeyboardController.isVisible()) current.blur();
  current?.focus();
}

/** The one with the cursor. */
export const focusedField = () => TextInput.State.currentlyFocusedInput();

/**
 * `focusField` while a window opens or closes, such as the menu in which it was chosen. Gives what calls it off. Android
 * opens no keyboard for a field that asks before its own window has the focus.
 */
export function focusInNewWindow(field: RefObject<TextInputInstance | null>): () => void {
  const timer = setTimeout(() => focusField(field), WINDOW_CHANGES_MS);
  return () => clearTimeout(timer);
}

/** Gives what ends it. React Native's own event is the main window's, and silent about a keyboard opened in a modal. */
export function onKeyboardHidden(listener: () => void): () => void {
  const hiding = KeyboardEvents.addListener('keyboardDidHide', listener);
  return () => hiding.remove();
}
