/**
 * Gives the English wallet label. After the spread `en.wallet` is this text, not the table.
 */
export const wallet = {
  wallet: 'Wallet',
};
