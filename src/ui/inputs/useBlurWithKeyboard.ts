import { useEffect, useRef, type RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

import { onKeyboardHidden } from '@/platform/keyboard';

/**
 * For a field whose focus changes what is around it. Android's Back hides the keyboard but leaves the focus, so the
 * change would stay.
 */
export function useBlurWithKeyboard(): RefObject<TextInputInstance | null> {
  const field = useRef<TextInputInstance>(null);
  useEffect(() => onKeyboardHidden(() => field.current?.blur()), []);
  return field;
}
