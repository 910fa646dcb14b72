/**
 * Gives the English title for a new post and the key its translations use.
 */
export const compose = {
  newPostTitle: 'New post',
};
