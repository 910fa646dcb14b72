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
  'one-time-code',
]);

export const isForDigits = ({ keyboardType, inputMode, autoComplete }: TextInputProps) =>
  [keyboardType, inputMode, autoComplete].some((kind) => FOR_DIGITS.has(kind));

/**
 * What a field hears of the text in it. One that asks for digits gets 0 to 9 from every keyboard, and a code comes
 * without the blanks that were pasted with it.
 */
export function heardText(field: TextInputProps, text: string): string {
  if (!isForDigits(field)) return text;
  const heard = inLatinDigits(text);
  return field.autoComplete === 'one-time-code' ? heard.replace(/\s/g, '') : heard;
}
