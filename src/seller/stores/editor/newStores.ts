/*
 * Gathers how a store is listed, created, edited and recognised into one maker; creating and
 * editing share `saveStore`, told apart by whether a made record is passed along.
 */
import { Stores } from '@/core/api/Stores';
import { createMaker } from '@/core/sending/createMaker';
import { mayHold } from '@/core/sending/mayHold';
import { readStores } from '@/market/store/StoreRecord';

import { saveStore } from './saveStore';
import type { StoreForm } from './StoreForm';

export const newStores = createMaker({
  kind: 'store',
  list: async () => readStores(await Stores.list()),
  create: (form: StoreForm) => saveStore(form, undefined),
  edit: (made, form) => saveStore(form, made),
  isIt: (made, { name, description }) => mayHold(made, { name, description }),
});
