/**
 * Gives the English login text; its keys type the translated accounts tables.
 */
export const accounts = {
  entryLogIn: 'Log in',
};
