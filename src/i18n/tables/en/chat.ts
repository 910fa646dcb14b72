/**
 * Gives the English chat label. After the spread `en.chat` is this text, not the table.
 */
export const chat = {
  chat: 'Chat',
};
