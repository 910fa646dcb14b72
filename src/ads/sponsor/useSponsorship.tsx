import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createLatest } from '@/lib/createLatest';
import { type SponsorStatus, ZibboSponsor } from '@/market/home/sponsored/ZibboSponsor';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { watchScreen } from '@/navigation/watchScreen';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { SponsorSheet } from './SponsorSheet';
import { sponsorStrings } from './sponsorStrings';

type SponsoredStore = Pick<StoreRecord, 'id' | 'name' | 'status'>;

/** Opens the sponsorship of a store, once its plans are known. Draw the `sheet` on the screen. */
export function useSponsorship() {
  const { loadFailed } = useStrings();
  const { visible, open, close } = useSheet();
  const [chosen, setChosen] = useState<{ store: SponsoredStore; status: SponsorStatus }>();

  const [latest] = useState(createLatest);

  /** The store that was asked for last opens, however slow the answer for another one is. */
  async function sponsor(store: SponsoredStore) {
    const signal = latest.begin();
    const isStillHere = watchScreen();
    const status = await ZibboSponsor.status(store.id).catch(() => undefined);
    if (signal.aborted || !isStillHere()) return;
    if (!status) return toast.show(loadFailed);
    // Its first days run from the payment on, and buyers find no other store. Further ones follow those that it has.
    if (store.status !== 'Active' && !status.active)
      return toast.show(getPack(sponsorStrings).spNotSeen, toast.LONG);
    setChosen({ store, status });
    open();
  }

  const sheet = chosen && (
    <SponsorSheet
      key={chosen.store.id}
      visible={visible}
      storeId={chosen.store.id}
      storeName={chosen.store.name}
      status={chosen.status}
      onClose={close}
    />
  );
  return { sponsor: (store: SponsoredStore) => void sponsor(store), sheet };
}
