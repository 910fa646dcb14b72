import { Stores } from '@/core/api/Stores';
import { enterSellerModeThen } from '@/core/store/switchSide';
import { getStrings } from '@/i18n/useStrings';
import { watchAccount } from '@/lib/accountChange';
import { readStores } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { watchScreen } from '@/navigation/watchScreen';
import { toast } from '@/ui/toast';

/** The seller's home has to be drawn before a form opens above it. */
const SETTLE_MS = 350;

async function openForm() {
  const isSameMember = watchAccount();
  const stores = await Stores.list().then(readStores, () => undefined);
  const isStillHere = watchScreen();
  // Who has a store must not be asked to make a first one.
  if (!stores) return toast.show(getStrings().somethingWrong);
  setTimeout(() => {
    if (isSameMember() && isStillHere()) navigate(stores.length > 0 ? screens.addproducts : screens.addstore);
  }, SETTLE_MS);
}

/** Leads to selling something: to a new product, or first to a store. */
export const openSellerPublish = () => enterSellerModeThen(() => void openForm());
