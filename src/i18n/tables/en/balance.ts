export const balance = {
  paymentsUnreachable: 'Corvanta is updating or unreachable. Try again in a minute.',
  transfer: 'Transfer',
};
