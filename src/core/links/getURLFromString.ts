/** The first address of a post or a comment: a lower-case scheme, and everything up to the next blank. */
export const getURLFromString = (text: string): string => /https?:\/\/\S+/.exec(text)?.[0] ?? '';
