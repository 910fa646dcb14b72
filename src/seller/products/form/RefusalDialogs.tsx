/*
 * Draws the dialogs for a refused save: the store is still pending, it lacks an origin address, or
 * the seller has to pass the gate first. `useRefusals` holds which one is open and for which
 * store; this component only wires them up and leads on to other screens. The store can be
 * missing, so its name and id are optional throughout.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SellerGateModal } from '@/seller/gate/SellerGateModal';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';

import { StorePendingSheet } from './StorePendingSheet';
import type { useRefusals } from './useRefusals';

export function RefusalDialogs({ refusals }: { refusals: ReturnType<typeof useRefusals> }) {
  const lang = useLanguage();
  const { store, gate, gateDialog, originSheet, pendingSheet } = refusals;
  return (
    <>
      <StorePendingSheet
        {...pendingSheet.props}
        storeName={store?.name}
        onOpenStores={() => pendingSheet.closeThen(() => navigate(screens.stores))}
      />
      <OriginAddressSheet {...originSheet.props} storeId={store?.id} storeName={store?.name} />
      <SellerGateModal
        {...gate}
        visible={gateDialog.visible}
        onClose={gateDialog.close}
        lang={lang}
        onOpenAccount={(open) => {
          // Closes the dialog before moving on, so that it does not stay open over the next
          // screen.
          gateDialog.close();
          navigate(extraScreens.corvantaBank, { from: 'seller', open });
        }}
      />
    </>
  );
}
