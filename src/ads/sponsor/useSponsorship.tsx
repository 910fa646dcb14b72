import { useState } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { type SponsorStatus, ZibboSponsor } from '@/market/home/sponsored/ZibboSponsor';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { watchScreen } from '@/navigation/watchScreen';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import { SponsorSheet } from './SponsorSheet';

type SponsoredStore = Pick<StoreRecord, 'id' | 'name'>;

/** Opens the sponsorship of a store, once its plans are known. Draw the `sheet` on the screen. */
export function useSponsorship() {
  const { loadFailed } = useStrings();
  const { visible, open, close } = useSheet();
  const [chosen, setChosen] = useState<{ store: SponsoredStore; status: SponsorStatus }>();

  const { submit } = useSubmit(
    async (store: SponsoredStore) => {
      const isStillHere = watchScreen();
      const status = await ZibboSponsor.status(store.id);
      if (!isStillHere()) return;
      setChosen({ store, status });
      open();
    },
    () => toast.show(loadFailed),
  );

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
  return { sponsor: submit, sheet };
}
