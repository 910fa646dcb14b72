import { Keyboard } from 'react-native';

import { showAlert } from '@/platform/alert';

/** Puts the keyboard away, and tells the member when digits are missing. */
export function requireWholeCode(code: string, length: number): boolean {
  Keyboard.dismiss();
  if (code.length < length)
    showAlert({ title: 'Almost there', message: `Enter all ${length} digits of the code.` });
  return code.length >= length;
}

export function alertCodeRefused() {
  showAlert({ title: "That didn't work", message: 'Check the code and try again.' });
}
