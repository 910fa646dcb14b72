import { useLanguage } from '@/i18n/appLanguage';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SellerGateModal } from '@/seller/gate/SellerGateModal';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';

import { StorePendingSheet } from './StorePendingSheet';
import type { useRefusals } from './useRefusals';

interface Props {
  refusals: ReturnType<typeof useRefusals>;
  storeId?: string;
  storeName?: string;
  /** Of the store that waits for its review. */
  pendingName?: string;
}

export function RefusalDialogs({ refusals, storeId, storeName, pendingName }: Props) {
  const lang = useLanguage();
  const { gate, gateDialog, originSheet, pendingSheet } = refusals;
  return (
    <>
      <StorePendingSheet
        {...pendingSheet.props}
        storeName={pendingName}
        onOpenStores={() => pendingSheet.closeThen(() => navigate(screens.stores))}
      />
      <OriginAddressSheet {...originSheet.props} storeId={storeId} storeName={storeName} />
      <SellerGateModal
        {...gate}
        visible={gateDialog.visible}
        onClose={gateDialog.close}
        lang={lang}
        onOpenAccount={(open) => {
          gateDialog.close();
          navigate(extraScreens.corvantaBank, { from: 'seller', open });
        }}
      />
    </>
  );
}
