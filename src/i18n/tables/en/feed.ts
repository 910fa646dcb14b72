/**
 * Gives the English feed labels, among them the one for AI-made content.
 */
export const feed = {
  aivBadge: 'Made with AI',
  comments: 'Comments',
};
