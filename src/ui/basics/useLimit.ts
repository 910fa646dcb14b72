import { useState } from 'react';

/**
 * The `maxLength` of a field, but none while it holds a text that was longer to begin with, such as a comment written
 * where there is more room. Android would cut that text, and a browser would let no letter into it.
 */
export function useLimit(maxLength: number | undefined, text: string): number | undefined {
  const [wasOver, setWasOver] = useState(false);
  const isOver = text !== '' && (wasOver || text.length > (maxLength ?? Infinity));
  if (isOver !== wasOver) setWasOver(isOver);
  return isOver ? undefined : maxLength;
}
