/**
 * Gives two names as English texts, so that they are looked up like other strings.
 */
export const shell = {
  fennik: 'Fennik',
  zibbo: 'Zibbo',
};
