import { pushStrings } from '@/ads/push/pushStrings';
import { sponsorStrings } from '@/ads/sponsor/sponsorStrings';
import { getPack } from '@/i18n/usePack';
import { isOnMarket, type StoreRecord } from '@/market/store/StoreRecord';
import { toast } from '@/ui/toast';

/** The first day of a campaign is paid at once, also for a store that no buyer would see. Says why where it is none. */
export function mayAdvertise(store: StoreRecord): boolean {
  if (isOnMarket(store)) return true;
  const isUnverified = store.isverifyByAdmin === false;
  toast.show(
    isUnverified ? getPack(pushStrings).zpushErrStore : getPack(sponsorStrings).spNotSeen,
    toast.LONG,
  );
  return false;
}
