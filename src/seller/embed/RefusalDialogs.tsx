/*
 * Holds the three dialogs that a refused product can open: store pending, missing address and
 * seller gate. Which one is visible, and for which store, comes from the `useRefusals` result, so
 * the parent must pass the same one that it reports refusals to. The dialogs close themselves
 * through it, and two of them lead on to another screen.
 */
import { useLanguage } from '@/i18n/appLanguage';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SellerGateModal } from '@/seller/gate/SellerGateModal';
import { StorePendingSheet } from '@/seller/products/form/StorePendingSheet';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';

import type { useRefusals } from './useRefusals';

interface Props {
  refusals: ReturnType<typeof useRefusals>;
  /** What was typed is there until the store has been approved, also after the form was left. */
  keepsDraft?: boolean;
  /** The store has the address that it lacked. */
  onAddress?: () => void;
}

export function RefusalDialogs({ refusals, keepsDraft, onAddress }: Props) {
  const lang = useLanguage();
  // `store` may be undefined, in which case the sheets get no name or id.
  const { store, gate, gateDialog, originSheet, pendingSheet } = refusals;
  return (
    <>
      <StorePendingSheet
        {...pendingSheet.props}
        storeName={store?.name}
        keepsDraft={keepsDraft}
        onOpenStores={() => pendingSheet.closeThen(() => navigate(screens.stores))}
      />
      <OriginAddressSheet
        {...originSheet.props}
        storeId={store?.id}
        storeName={store?.name}
        onSaved={onAddress}
      />
      <SellerGateModal
        {...gate}
        visible={gateDialog.visible}
        onClose={gateDialog.close}
        lang={lang}
        onOpenAccount={(open) => {
          // Closed first, so that the modal is not left open over the screen that follows.
          gateDialog.close();
          navigate(extraScreens.corvantaBank, { from: 'seller', open });
        }}
      />
    </>
  );
}
