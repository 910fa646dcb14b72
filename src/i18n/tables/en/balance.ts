export const balance = {
  transfer: 'Transfer',
};
