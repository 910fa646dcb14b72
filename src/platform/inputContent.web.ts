import type { InputContent } from './inputContent';

/** A browser's text area has one style, so it gets the bare text. */
export const inputContent: InputContent = (text) => ({ value: text });

export const growsWithText: object = { fieldSizing: 'content' };
