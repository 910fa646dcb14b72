import dayjs from 'dayjs';
import { useState } from 'react';

import { Stores } from '@/core/api/Stores';
import { answerOr } from '@/core/sending/answerOr';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getPack } from '@/i18n/usePack';
import { createQueue } from '@/lib/createQueue';
import type { ChangedFields } from '@/lib/createRecordChanges';
import { isoDay } from '@/lib/isoDay';
import { noteOwnStore } from '@/market/store/ownStores';
import { readStores, type StoreRecord } from '@/market/store/StoreRecord';
import { toast } from '@/ui/toast';

import { storesStrings } from './storesStrings';

const isNow = (start: Date, end: Date) => !dayjs().isBefore(start, 'day') && !dayjs().isAfter(end, 'day');

/** Whether the server holds the change already. */
async function isMade(id: string, { status, isGone }: ChangedFields<StoreRecord>) {
  const store = readStores(await Stores.list()).find((one) => one.id === id);
  return (isGone ? !store : store?.status === status) || undefined;
}

/**
 * The calls that change a store's status, one after another for each store, so that no tap is lost. The list shows what
 * the server agreed to at once, and loads again.
 */
export function useStoreStatus(reload: () => Promise<void>) {
  const dispatch = useAppDispatch();
  const [queues] = useState(() => new Map<string, ReturnType<typeof createQueue>>());

  function run(
    id: string,
    call: (storeId: string) => Promise<unknown>,
    agreed: ChangedFields<StoreRecord>,
    find: () => Promise<unknown> = () => isMade(id, agreed),
  ) {
    const inTurn = queues.get(id) ?? createQueue();
    queues.set(id, inTurn);
    void inTurn(() => answerOr(call(id), find))
      .then(() => dispatch(noteOwnStore(id, agreed)))
      .catch(() => toast.show(getPack(storesStrings).statusFailed))
      .then(reload);
  }

  return {
    activeStore: (id: string) => run(id, Stores.activeStore, { status: 'Active' }),
    draftStore: (id: string) => run(id, Stores.draftStore, { status: 'Draft' }),
    closeStore: (id: string) => run(id, Stores.closeStore, { status: 'Close' }),
    callReStoreApi: (id: string) => run(id, Stores.restoreStore, { status: 'Active' }),
    deleteStore: (id: string) => run(id, Stores.deleteStore, { isGone: true }),
    hideStore(id: string, start: Date, end: Date) {
      const hide = () => Stores.visibleStore(id, isoDay(start), isoDay(end));
      // Nothing of the store tells the days, so they are sent once more instead of looked for.
      run(id, hide, { status: isNow(start, end) ? 'Invisible' : 'Active' }, hide);
    },
  };
}
