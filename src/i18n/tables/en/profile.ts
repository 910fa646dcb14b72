/**
 * Gives the English texts for choosing a username and for following. A key renamed here must be
 * renamed in the translations, which are typed by this table.
 */
export const profile = {
  chooseUsernameBody: 'Pick a personal username to post, comment, like, follow, or message on Corvanta.',
  chooseUsernameCta: 'Choose username',
  chooseUsernameTitle: 'Choose a username to join in',
  pvRequestSent: 'Request sent',
  title_follow: 'Follow',
  title_unfollow: 'Unfollow',
  followers: 'Followers',
};
