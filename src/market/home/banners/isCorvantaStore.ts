const OWN_STORE_ID = 8;

/** Whether the store is our own. */
export const isCorvantaStore = (store?: { id?: string | number; name?: string } | null) =>
  Number(store?.id) === OWN_STORE_ID || store?.name?.trim().toLowerCase() === 'corvanta store';
