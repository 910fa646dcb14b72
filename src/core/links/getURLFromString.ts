// A bracket belongs to an address that holds its pair, and closing punctuation to the sentence.
// A Chinese one goes on without a blank.
const REST = /(?:[^\s<>"()\u3000-\u303F\uFF01-\uFF0F\uFF1A-\uFF1F]|\([^\s<>"()]*\))+(?<![.,;:!?'’”»\]…،؛؟।])/
  .source;

export const WEB_ADDRESS = new RegExp(`https?://${REST}`);

/** All that the text view makes a link of. */
export const LINK = new RegExp(`(?:https?://|\\bwww\\.)${REST}`, 'i');

/** The first address of a post or a comment. Its scheme is in lower case. */
export const getURLFromString = (text: string): string => WEB_ADDRESS.exec(text)?.[0] ?? '';
