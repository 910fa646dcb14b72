import { Keyboard } from 'react-native';

import { showAlert } from '@/platform/alert';
import { outcomeText } from '@/ui/screen/outcomeText';

/** Puts the keyboard away, and tells the member when digits are missing. */
export function requireWholeCode(code: string, length: number): boolean {
  Keyboard.dismiss();
  if (code.length < length)
    showAlert({ title: 'Almost there', message: `Enter all ${length} digits of the code.` });
  return code.length >= length;
}

/** Without an answer nothing is known of the code. */
export function alertCodeRefused(error: unknown) {
  showAlert({
    title: "That didn't work",
    message: outcomeText(error, 'Check the code and try again.'),
  });
}
