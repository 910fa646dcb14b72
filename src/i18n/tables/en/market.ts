export const market = {
  gcbStoreTitle: 'Gift card',
};
