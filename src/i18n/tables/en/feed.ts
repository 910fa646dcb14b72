export const feed = {
  comments: 'Comments',
};
