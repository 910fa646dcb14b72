export const media = {
  music: 'Music',
};
