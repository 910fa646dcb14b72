import dayjs from 'dayjs';
import { noop } from 'es-toolkit';
import { useState } from 'react';

import { Stores } from '@/core/api/Stores';
import { untilGone } from '@/core/http/isGone';
import { answerOr, answerOrGone } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { store } from '@/core/store/store';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getPack } from '@/i18n/usePack';
import { createQueue } from '@/lib/createQueue';
import type { ChangedFields } from '@/lib/createRecordChanges';
import { isoDay } from '@/lib/isoDay';
import { noteOwnStore } from '@/market/store/ownStores';
import { requireStores, type StoreRecord } from '@/market/store/StoreRecord';
import { teamWords } from '@/seller/kit/storeWords';
import { toast } from '@/ui/toast';

import { storesStrings } from './storesStrings';

const isNow = (start: Date, end: Date) => !dayjs().isBefore(start, 'day') && !dayjs().isAfter(end, 'day');

const fetchStores = async () => requireStores(await Stores.list());

/**
 * The calls that change a store's status, one after another for each store, so that no tap is lost. The list shows what
 * the server agreed to at once, and loads again.
 */
export function useStoreStatus(reload: () => Promise<void>) {
  const dispatch = useAppDispatch();
  const [queues] = useState(() => new Map<string, ReturnType<typeof createQueue>>());

  /** Nothing is agreed to where `send` answers false. */
  function run(id: string, send: () => Promise<unknown>, agreed: ChangedFields<StoreRecord>) {
    const inTurn = queues.get(id) ?? createQueue();
    queues.set(id, inTurn);
    void inTurn(async () => (await send()) !== false && dispatch(noteOwnStore(id, agreed)))
      .catch((error: unknown) => toast.show(teamWords(error) ?? getPack(storesStrings).statusFailed))
      .then(reload);
  }

  const setStatus = (call: (id: string) => Promise<unknown>, status: string) => (id: string) => {
    const isIt = (one: StoreRecord) => one.id === id;
    const find = async () => (await fetchStores()).find(isIt);
    /** A tap on the status itself changes nothing, unless somebody else has changed it since. Earlier taps have had their turn. */
    const isStill = async () =>
      store.getState().storeReducer.allStores.find(isIt)?.status !== status ||
      isAsSeen({ seen: status, read: async () => (await find())?.status, show: noop });
    const send = async () =>
      (await isStill()) &&
      answerOr(call(id), async () => {
        const now = await find();
        return now?.status === status ? now : undefined;
      });
    run(id, send, { status });
  };

  return {
    activeStore: setStatus(Stores.activeStore, 'Active'),
    draftStore: setStatus(Stores.draftStore, 'Draft'),
    closeStore: setStatus(Stores.closeStore, 'Close'),
    callReStoreApi: setStatus(Stores.restoreStore, 'Active'),
    deleteStore: (id: string) =>
      run(id, () => answerOrGone(untilGone(Stores.deleteStore(id)), id, fetchStores), { isGone: true }),
    hideStore(id: string, start: Date, end: Date) {
      // Nothing of the store tells the days, so they are sent once more instead of looked for.
      const hide = () =>
        answerOrRepeat(['hide store', id], () => Stores.visibleStore(id, isoDay(start), isoDay(end)));
      run(id, hide, { status: isNow(start, end) ? 'Invisible' : 'Active' });
    },
  };
}
