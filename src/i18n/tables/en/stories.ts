/**
 * Gives the English word for a story, shown wherever a language lacks its own.
 */
export const stories = {
  story: 'Story',
};
