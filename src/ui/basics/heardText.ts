import type { TextInputProps } from 'react-native';

import { inLatinDigits } from '@/lib/amount';

/** By keyboard, mode and what it is filled with. */
const FOR_DIGITS = new Set<string | undefined>([
  'number-pad',
  'numeric',
  'decimal-pad',
  'decimal',
  'phone-pad',
  'tel',
  'numbers-and-punctuation',
  'postal-code',
]);

/**
 * What a field hears of the text in it. One that asks for digits gets 0 to 9 from every keyboard, and a code comes
 * without the blanks that were pasted with it.
 */
export function heardText({ keyboardType, inputMode, autoComplete }: TextInputProps, text: string): string {
  if (autoComplete === 'one-time-code') return inLatinDigits(text).replace(/\s/g, '');
  return [keyboardType, inputMode, autoComplete].some((kind) => FOR_DIGITS.has(kind))
    ? inLatinDigits(text)
    : text;
}
