/**
 * Gives the English label for the language setting and the key its translations use.
 */
export const settings = {
  language: 'Language',
};
