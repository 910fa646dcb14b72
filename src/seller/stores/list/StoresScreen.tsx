/*
 * Shows the seller's stores in a list with tabs and carries out what is asked of them. Two loads
 * feed it, the stores and the shipping profiles. A press on a card or a pill sets `selectedId`,
 * and the sheets work on that store. Status actions from the action sheet and the pill meet in
 * `dispatchStatus`, which either calls `useStoreStatus` at once or opens a question whose answer
 * makes the call. That hook is given the stores' `reload`, so the list can follow a change.
 */
import { useState } from 'react';

import { useSponsorship } from '@/ads/sponsor/useSponsorship';
import { Shipping } from '@/core/api/Shipping';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { SellerEmpty } from '@/seller/kit/SellerEmpty';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { readShippingProfiles } from '@/seller/shipping/ShippingZone';
import { BlackFridaySellerBanner } from '@/seller/stores/cards/BlackFridaySellerBanner';
import { ShopConsoleToday } from '@/seller/stores/cards/ShopConsoleToday';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ReadingList } from '@/ui/list/ReadingList';
import { useSheet } from '@/ui/overlays/useSheet';
import { Loaded } from '@/ui/states/Loaded';

import { CloseStoreCard } from './CloseStoreCard';
import { DeleteStoreSheet } from './DeleteStoreSheet';
import { InvisibilitySheet } from './InvisibilitySheet';
import { type StatusAction, StoreActionSheet } from './StoreActionSheet';
import { StoreCard } from './StoreCard';
import { StoresHeader, type StoresTab } from './StoresHeader';
import { storesStrings } from './storesStrings';
import { useStoreStatus } from './useStoreStatus';

/** The seller's stores. The sheets act on the one that was touched last. */
export function StoresScreen() {
  const seller = usePack(sellerStrings);
  const strings = usePack(storesStrings);
  const clearance = useBottomTabBarClearance();
  const stores = useSellerStores();
  // The answer is parsed within the loader, so `shipping.data` already holds the profiles that
  // `canShip` goes through.
  const shipping = useLoad(['shipping-areas'], async (signal) =>
    readShippingProfiles(await Shipping.getShippingRate(signal)),
  );
  // Both are read again together, since an address or an area may have been added on the screens
  // that this one leads to.
  useOnReturn(useIsWatched(), () => Promise.all([stores.reload(), shipping.reload()]));
  // The first store without an address, if any. The address sheet deals with this one, and a
  // further one takes its place once the list has been read again.
  const homeless = stores.data?.find(({ StoreAddress }) => !StoreAddress);
  // Without shipping data the chain gives undefined, and `undefined !== false` is true, so no
  // reminder flashes up during loading. An empty list of profiles passes as well. With areas of 2,
  // 0 and 1 the middle profile makes `every` false, and the reminder shows.
  const canShip =
    !homeless && shipping.data?.profiles.every(({ shippingAreas }) => shippingAreas !== 0) !== false;

  const [tab, setTab] = useState<StoresTab>('All');
  // Keeps the id and not the record, so that the sheets show the newest data after a reload.
  const [selectedId, setSelectedId] = useState('');
  // Holds the record itself, unlike `selectedId`: the card keeps its name and id even if a reload
  // drops the store from the list.
  const [closing, setClosing] = useState<StoreRecord>();
  const actions = useSheet();
  const hiding = useSheet();
  const deleting = useSheet();
  const addressing = useSheet();
  const sponsorship = useSponsorship();
  const status = useStoreStatus(stores.reload);
  // Looked up again on each render. A store that has just left the list is no longer found, which
  // is the case that `useLastPresent` is wrapped around.
  const selected = useLastPresent(stores.data?.find(({ id }) => id === selectedId));

  function dispatchStatus(action: string, storeId: string) {
    // The pill gets here without `openActions`, and the sheets for hiding and deleting read this
    // id only later, when they are confirmed.
    setSelectedId(storeId);
    // `satisfies` checks the keys against StatusAction, while the wider Record type lets a plain
    // string be looked up.
    const operations: Record<string, () => void> = {
      Active: () => status.activeStore(storeId),
      Invisible: hiding.open,
      // Reopens at once, whereas hiding, closing and deleting wait for an answer first.
      Close: () => status.callReStoreApi(storeId),
      'Close store': () => setClosing(stores.data?.find(({ id }) => id === storeId)),
      'Delete Store': deleting.open,
    } satisfies Partial<Record<StatusAction, () => void>>;
    // 'Draft' has no entry: it takes the fallback, as does any other name that is not listed.
    (operations[action] ?? (() => status.draftStore(storeId)))();
  }

  function openActions({ id }: StoreRecord) {
    // StoreActionSheet renders nothing without a store, so the id has to be set along with the
    // opening.
    setSelectedId(id);
    actions.open();
  }

  // `all` is the unfiltered list, which tells two cases apart. With 3 stores but none under the
  // chosen tab only a text shows; with 0 stores there is also a button to open one.
  const empty = (
    <Loaded source={stores}>
      {(all) => (
        <SellerEmpty icon="shopping-bag" title={all.length > 0 ? strings.noStoresHere : strings.noStores}>
          {all.length === 0 && (
            <BrandButton small title={strings.openStore} onPress={() => navigate(screens.addstore)} />
          )}
        </SellerEmpty>
      )}
    </Loaded>
  );

  // The tabs are compared with the status as it stands in the record, so a store with the status
  // 'Draft' appears under 'All' alone.
  return (
    <SellerScreen
      eyebrow={seller.sellerMode}
      title={strings.stores}
      onBack={goBack}
      onAdd={() => navigate(screens.addstore)}
    >
      {closing && (
        <CloseStoreCard
          storeName={closing.name}
          onClose={() => setClosing(undefined)}
          onConfirm={() => {
            // `closing` still holds the store on the next line, because a setter changes the value
            // for the next render and not for this one.
            setClosing(undefined);
            status.closeStore(closing.id);
          }}
        />
      )}
      <ReadingList
        data={(stores.data ?? []).filter((store) => tab === 'All' || store.status === tab)}
        keyExtractor={({ id }) => id}
        ListHeaderComponent={
          <StoresHeader
            canShip={canShip}
            onSetUpShipping={homeless ? addressing.open : () => navigate(screens.ShippingDetail)}
            tab={tab}
            onTab={setTab}
          />
        }
        ListEmptyComponent={empty}
        ListFooterComponent={
          <>
            <ShopConsoleToday />
            <BlackFridaySellerBanner />
          </>
        }
        contentContainerStyle={{ paddingTop: 4, paddingBottom: clearance + 20 }}
        renderItem={({ item }) => (
          <StoreCard
            store={item}
            onOpenActions={() => openActions(item)}
            onPressStatus={() => dispatchStatus(item.status ?? '', item.id)}
          />
        )}
      />
      <StoreActionSheet
        sheet={actions}
        store={selected}
        onStatusAction={(action) => dispatchStatus(action, selectedId)}
        onSponsor={sponsorship.sponsor}
      />
      {sponsorship.sheet}
      <InvisibilitySheet
        {...hiding.props}
        onConfirm={(start, end) => {
          // The store is the one selected at the moment of confirming, so `selectedId` must not
          // change while the sheet is open.
          hiding.close();
          status.hideStore(selectedId, start, end);
        }}
      />
      <OriginAddressSheet {...addressing.props} storeId={homeless?.id} storeName={homeless?.name} />
      <DeleteStoreSheet
        {...deleting.props}
        store={selected}
        onConfirm={() => {
          // The sheet goes without waiting for the server, so the outcome has to reach the seller
          // in other ways: through the list or a toast.
          deleting.close();
          status.deleteStore(selectedId);
        }}
      />
    </SellerScreen>
  );
}
