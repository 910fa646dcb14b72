import { useEffect, useRef, type RefObject } from 'react';
import { Keyboard, type TextInputInstance } from 'react-native';

/**
 * For a field whose focus changes what is around it. Android's Back hides the keyboard but leaves the focus, so the
 * change would stay.
 */
export function useBlurWithKeyboard(): RefObject<TextInputInstance | null> {
  const field = useRef<TextInputInstance>(null);
  useEffect(() => {
    const hiding = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => hiding.remove();
  }, []);
  return field;
}
