/**
 * Fixes the PIN length. Completeness checks length alone, not the characters.
 */
export const PIN_LENGTH = 4;

export const isCompletePin = (digits: string) => digits.length === PIN_LENGTH;
