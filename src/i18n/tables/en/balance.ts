/**
 * Gives the English payment and transfer texts that untranslated keys fall back to.
 */
export const balance = {
  paymentNetworkError: 'Network error — please retry',
  paymentsUnreachable: 'Corvanta is updating or unreachable. Try again in a minute.',
  transfer: 'Transfer',
};
