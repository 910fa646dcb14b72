/*
 * Starts the purchase of a push pack by finding out which store it is for. A press loads the
 * user's stores and leaves out the deleted ones. Several stores open the picker, a single one goes
 * straight to the campaign sheet, and none leads to the question whether to open a store. Both the
 * picker and the single-store path end by setting `storeId`, which is what shows the sheet.
 */
import { useState } from 'react';

import { SellerPushSheet } from '@/ads/embed/SellerPushSheet';
import { Stores } from '@/core/api/Stores';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { StoreLogo } from '@/market/catalogue/rows/StoreLogo';
import { productStrings } from '@/market/product/productStrings';
import { readStores, type StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { confirmAlert } from '@/platform/confirmAlert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Dialog } from '@/ui/overlays/Dialog';
import { useSheet } from '@/ui/overlays/useSheet';
import { ScrollView } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { toast } from '@/ui/toast';

/** A push pack is bought for one of the buyer's own stores, in that store's campaign sheet. */
export function PushPackButton({ plan }: { plan: string }) {
  const common = useStrings();
  const strings = usePack(productStrings);
  const picker = useSheet();
  const [stores, setStores] = useState<StoreRecord[]>([]);
  // Doubles as the sheet's visibility: set means open, and closing clears it, so the same store
  // can be chosen again.
  const [storeId, setStoreId] = useState<string>();

  async function offerToOpenStore() {
    const agreed = await confirmAlert({
      title: strings.duravBuyForStore,
      message: strings.duravNoStore,
      cancelText: common.cancel,
      confirmText: strings.duravOpenStore,
    });
    if (agreed) navigate(screens.addstore);
  }

  // Reads the list anew at every press, so a store opened or deleted in the meantime is taken into
  // account.
  async function openPushForStore() {
    const own = readStores(await Stores.list()).filter(({ isDeleted }) => !isDeleted);
    setStores(own);
    // Counts only what the filter left: of three stores with two deleted, one remains and the
    // picker is skipped.
    if (own.length > 1) picker.open();
    else if (own[0]) setStoreId(own[0].id);
    else void offerToOpenStore();
  }

  const { submit, busy } = useSubmit(openPushForStore, () => toast.show(strings.duravErrGeneric));

  return (
    <>
      <BrandButton title={strings.duravBuyForStore} icon="bell" loading={busy} onPress={() => submit()} />
      <Dialog {...picker.props} title={strings.duravChooseStore}>
        <ScrollView>
          {stores.map((store) => (
            <ListRow
              key={store.id}
              title={store.name}
              leading={<StoreLogo store={store} size={40} />}
              chevron
              onPress={() => picker.closeThen(() => setStoreId(store.id))}
            />
          ))}
        </ScrollView>
      </Dialog>
      <SellerPushSheet
        visible={storeId !== undefined}
        storeId={storeId}
        initialPlan={plan}
        onClose={() => setStoreId(undefined)}
      />
    </>
  );
}
