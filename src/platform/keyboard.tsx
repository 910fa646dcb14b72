import type { RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

export {
  KeyboardAvoidingView,
  KeyboardAwareScrollView,
  KeyboardProvider,
  KeyboardStickyView,
  useKeyboardState,
} from 'react-native-keyboard-controller';

const WINDOW_CHANGES_MS = 150;

/**
 * Puts the cursor into a field while a window opens or closes, and gives what calls it off. Android opens no keyboard for
 * a field that asks before its own window has the focus.
 */
export function focusInNewWindow(field: RefObject<TextInputInstance | null>): () => void {
  const timer = setTimeout(() => field.current?.focus(), WINDOW_CHANGES_MS);
  return () => clearTimeout(timer);
}
