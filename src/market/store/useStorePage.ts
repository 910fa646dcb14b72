import { Product } from '@/core/api/Product';
import { Wishlist } from '@/core/api/Wishlist';
import { setWishList } from '@/core/store/slices/productSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { getStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { getCurrentCurrency } from '@/market/catalogue/storeTokens';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { toast } from '@/ui/toast';

import { fetchStore } from './fetchStore';
import type { StoreRecord } from './StoreRecord';

const flipHeart = (productId: string) => (store: StoreRecord) => ({
  ...store,
  Product: store.Product.map((product) =>
    product.id === productId ? { ...product, isWishlist: !product.isWishlist } : product,
  ),
});

const flipFollow = (store: StoreRecord) => ({
  ...store,
  isFollowed: !store.isFollowed,
  numberOfFollower: Math.max(0, store.numberOfFollower + (store.isFollowed ? -1 : 1)),
});

/** Hearts and the follow button answer at once, and flip back when the server's toggle fails. */
export function useStorePage(storeId: string) {
  const dispatch = useAppDispatch();
  const source = useLoad([storeId], async function getInitStoreById(signal) {
    try {
      return await fetchStore(storeId);
    } catch (error) {
      if (!signal.aborted) toast.show("Couldn't load this store. Please retry.");
      throw error;
    }
  });

  function onPressLikeProduct(product: ProductRecord) {
    source.update(flipHeart(product.id));
    Wishlist.wishlistAddProduct(product.id, getCurrentCurrency(source.data?.acceptedToken)).then(
      () => dispatch(setWishList(product)),
      () => source.update(flipHeart(product.id)),
    );
  }

  const follow = useSubmit(
    (store: StoreRecord) => {
      source.update(flipFollow);
      return Product.updateFollowStore(store.id);
    },
    () => {
      source.update(flipFollow);
      toast.show(getStrings().somethingWentWrong);
    },
  );

  return { source, onPressLikeProduct, toggleFollow: follow.submit };
}
