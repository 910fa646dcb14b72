/*
 * Lists a store's followers under a card for switching stores and a search bar. The chosen store's
 * id is the state the rest hangs on: it selects the record for the card and keys the load, so
 * another choice fetches other followers while the search text stays. Searching only filters the
 * followers already loaded and sends no request.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { openStoreChat, tellChatFailure } from '@/market/store/openStoreChat';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { useSellerBrandColors } from '@/seller/home/useSellerBrandColors';
import { SellerEmpty } from '@/seller/kit/SellerEmpty';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { SellerSearchBar } from '@/seller/kit/SellerSearchBar';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ReadingList } from '@/ui/list/ReadingList';
import { Loaded } from '@/ui/states/Loaded';
import { SkeletonRows } from '@/ui/states/SkeletonRows';
import { toast } from '@/ui/toast';

import { FollowedStoreCard } from './FollowedStoreCard';
import { fetchFollowers, type Follower, searchFollowers } from './Follower';
import { FollowerRow } from './FollowerRow';
import { followersStrings } from './followersStrings';

/** The people who follow one of the seller's stores. */
export function FollowerStore() {
  const { followers: title, noResults } = useStrings();
  const seller = usePack(sellerStrings);
  const strings = usePack(followersStrings);
  const colors = useSellerBrandColors();
  const clearance = useBottomTabBarClearance();

  const { store: opened } = useRouteParams(screens.followerStore);
  // Only the id is kept, so the card draws the record from the seller's current list and not a
  // copy from the moment of choosing.
  const [storeId, setStoreId] = useState(opened.id);
  const [search, setSearch] = useState('');
  // Until the seller's stores are there, the opened store alone makes up the list, so the card and
  // its dropdown have something to show.
  const { data: stores = [opened] } = useSellerStores();
  const store = stores.find(({ id }) => id === storeId) ?? opened;
  const followers = useLoad([storeId], () => fetchFollowers(storeId));

  // The store's owner may be among its followers, so that case ends with a toast before any chat
  // is opened. Other failures are caught here and go to `tellChatFailure`, so they do not reach
  // the row that awaits this call.
  async function openChat({ userId }: Follower) {
    if (sameId(userId, store.userId)) return toast.show(strings.yourself);
    await openStoreChat(store, userId).catch((error: unknown) => tellChatFailure(error));
  }

  // Without data the list gets an empty array, so `Loaded` sits in the place for empty lists and
  // the card and search bar stay in view meanwhile. After loading, a search with text in it says
  // that nothing matches, and a blank one that there are no customers. The header is passed as an
  // element, since a component function made anew at each render would remount the search bar and
  // lose its focus.
  return (
    <SellerScreen
      eyebrow={seller.sellerMode}
      title={title}
      onBack={goBack}
      style={{ backgroundColor: colors.Color }}
    >
      <ReadingList
        data={searchFollowers(followers.data ?? [], search)}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={{ paddingBottom: clearance + 20 }}
        ListHeaderComponent={
          <>
            <FollowedStoreCard store={store} stores={stores} onChoose={setStoreId} />
            <SellerSearchBar placeholder={strings.search_user} value={search} onChangeText={setSearch} />
          </>
        }
        ListEmptyComponent={
          <Loaded source={followers} skeleton={<SkeletonRows count={3} style={{ marginHorizontal: 20 }} />}>
            {() => <SellerEmpty icon="users" title={search.trim() ? noResults : strings.nocust} />}
          </Loaded>
        }
        renderItem={({ item }) => <FollowerRow key={item.id} follower={item} onChat={openChat} />}
      />
    </SellerScreen>
  );
}
