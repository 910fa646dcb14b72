import dayjs from 'dayjs';

import { Stores } from '@/core/api/Stores';
import { getPack } from '@/i18n/usePack';
import { useRowSubmit } from '@/lib/useRowSubmit';
import { toast } from '@/ui/toast';

import { storesStrings } from './storesStrings';

const toDay = (date: Date) => dayjs(date).format('YYYY-MM-DD');

interface StatusCall {
  /** The store's. */
  id: string;
  call: () => Promise<unknown>;
}

/** The calls that change a store's status. Each loads the list again, or says that it failed. */
export function useStoreStatus(reload: () => Promise<void>) {
  const run = useRowSubmit(async ({ call }: StatusCall) => {
    try {
      await call();
    } catch {
      toast.show(getPack(storesStrings).statusFailed);
      return;
    }
    await reload();
  });

  return {
    activeStore: (id: string) => run({ id, call: () => Stores.activeStore(id) }),
    draftStore: (id: string) => run({ id, call: () => Stores.draftStore(id) }),
    closeStore: (id: string) => run({ id, call: () => Stores.closeStore(id) }),
    callReStoreApi: (id: string) => run({ id, call: () => Stores.restoreStore(id) }),
    deleteStore: (id: string) => run({ id, call: () => Stores.deleteStore(id) }),
    hideStore: (id: string, start: Date, end: Date) =>
      run({ id, call: () => Stores.visibleStore(id, toDay(start), toDay(end)) }),
  };
}
