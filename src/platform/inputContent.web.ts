import type { InputContent, moveCaret as moveNativeCaret } from './inputContent';

/** A browser's text area has one style, so it gets the bare text. */
export const inputContent: InputContent = (text) => ({ value: text });

export const growsWithText: object = { fieldSizing: 'content' };

export const moveCaret: typeof moveNativeCaret = ({ current }, position) => {
  if (current instanceof HTMLTextAreaElement || current instanceof HTMLInputElement)
    current.setSelectionRange(position, position);
  return () => {};
};
