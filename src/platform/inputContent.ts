import type { ReactNode } from 'react';

export type InputContent = (
  text: string,
  styledRuns: ReactNode,
) => { value: string } | { children: ReactNode };

/** The properties that give an input its text. Android draws styled runs in it, given as children. */
export const inputContent: InputContent = (_text, styledRuns) => ({ children: styledRuns });

/** The style that lets a multiline input grow with its text. Android needs none. */
export const growsWithText: object = {};
