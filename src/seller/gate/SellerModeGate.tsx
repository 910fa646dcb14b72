import { BUYER_MODE, switchMode } from '@/core/store/slices/modeSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useIsSeller } from '@/core/store/useIsSeller';
import { useLanguage } from '@/i18n/appLanguage';
import { lazyComponent } from '@/lib/lazyComponent';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';

import { fetchSellerGate } from './fetchSellerGate';
import type { AccountKind } from './gateDialog';

const SellerGateModal = lazyComponent(async () => (await import('./SellerGateModal')).SellerGateModal);

/** Checks at every entry into seller mode whether the member may sell. All ways out lead back to buying. */
export function SellerModeGate() {
  const dispatch = useAppDispatch();
  const lang = useLanguage();
  const userId = useCurrentUser()?.id;
  const { data } = useLoad(useIsSeller() ? ['seller-gate', userId] : null, fetchSellerGate);
  const gate = useLastPresent(data);
  if (!gate) return null;

  const leave = () => dispatch(switchMode(BUYER_MODE));

  function openAccount(open: AccountKind) {
    leave();
    navigate(extraScreens.corvantaBank, { from: 'seller', open });
  }

  return (
    <SellerGateModal
      visible={data?.enabled === true && !data.canSell}
      mode="entry"
      gate={gate}
      lang={lang}
      onOpenAccount={openAccount}
      onClose={leave}
    />
  );
}
