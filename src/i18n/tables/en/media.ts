/**
 * Gives the English media labels, whose keys the translated media tables follow.
 */
export const media = {
  music: 'Music',
  mediaViewer: 'Media viewer',
};
