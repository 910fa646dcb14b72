/*
 * Loads the gate under a key that exists only in seller mode, and shows the entry dialog when the
 * gate is enabled but selling is not allowed. The loaded data decides visibility, and coming back
 * to the screen replaces that data. Closing the dialog and opening an account both switch to buyer
 * mode first.
 */
import { BUYER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useIsSeller } from '@/core/store/useIsSeller';
import { useLanguage } from '@/i18n/appLanguage';
import { lazyComponent } from '@/lib/lazyComponent';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { useIsWatched } from '@/navigation/useIsWatched';

import { fetchSellerGate } from './fetchSellerGate';
import type { AccountKind } from './gateDialog';

const SellerGateModal = lazyComponent(async () => (await import('./SellerGateModal')).SellerGateModal);

/** Checks at every entry into seller mode whether the member may sell. All ways out lead back to buying. */
export function SellerModeGate() {
  const dispatch = useAppDispatch();
  const lang = useLanguage();
  const userId = useCurrentUser()?.id;
  const { data, update } = useLoad(useIsSeller() ? ['seller-gate', userId] : null, fetchSellerGate);
  // Missing data and a gate that is not enabled both count as open.
  const isShut = data?.enabled === true && !data.canSell;
  const gate = useLastPresent(data);

  /** Whoever waits for the bank's review comes back to see how it went. */
  async function lookAgain() {
    // Asks again only while shut. A failed read gives null and skips the update, so the dialog
    // stays up instead of vanishing on a network error.
    const newest = isShut && (await fetchSellerGate());
    if (newest) update(() => newest);
  }
  useOnReturn(useIsWatched(), lookAgain);

  if (!gate) return null;

  const leave = () => dispatch(switchMode(BUYER_MODE));

  function openAccount(open: AccountKind) {
    leave();
    navigate(extraScreens.corvantaBank, { from: 'seller', open });
  }

  return (
    <SellerGateModal
      visible={isShut}
      mode="entry"
      gate={gate}
      lang={lang}
      onOpenAccount={openAccount}
      onClose={leave}
    />
  );
}
