export const profile = {
  followers: 'Followers',
};
