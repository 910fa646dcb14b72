import type { ReactNode, RefObject } from 'react';
import type { TextInputInstance } from 'react-native';

export type InputContent = (
  text: string,
  styledRuns: ReactNode,
) => { value: string } | { children: ReactNode };

/** The properties that give an input its text. Android draws styled runs in it, given as children. */
export const inputContent: InputContent = (_text, styledRuns) => ({ children: styledRuns });

/** The style that lets a multiline input grow with its text. Android needs none. */
export const growsWithText: object = {};

/** Puts the caret there, and gives what calls it off. Android would do so in the text before the one just drawn. */
export function moveCaret(input: RefObject<TextInputInstance | null>, position: number): () => void {
  const frame = requestAnimationFrame(() => input.current?.setSelection(position, position));
  return () => cancelAnimationFrame(frame);
}
