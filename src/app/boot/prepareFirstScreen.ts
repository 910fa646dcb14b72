import { screenOf } from '@/app/routes/screenOf';
import { getUser } from '@/core/storage/storedUser';
import { SELLER_MODE } from '@/core/store/slices/modeSlice';
import { store } from '@/core/store/store';
import { screens } from '@/navigation/screens';

/** Loads the screen that most likely follows the logo, so that nothing stands empty between the two. */
export async function prepareFirstScreen() {
  const isSeller = store.getState().modeChanageReducer.mode === SELLER_MODE;
  const home = isSeller ? screens.sellerHomepage : screens.home;
  screenOf((await getUser()) ? home : screens.landing).prepare();
}
