import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';
import { getTrendingCategories } from '@/market/catalogue/productActions';
import { getTopSellers } from '@/market/catalogue/storeActions';

const NEW_LISTINGS = 10;

/** From the product list that the marketplace has already loaded. */
export const useNewListings = () =>
  useAppSelector((state) => state.productReducer.allProducts).slice(0, NEW_LISTINGS);

/** Asks anew at each mount. */
export function useTrendingCategories() {
  const dispatch = useAppDispatch();
  useLoad([], () => dispatch(getTrendingCategories()));
  return useAppSelector((state) => state.productReducer.trendingCategories);
}

/** Asks anew at each mount. */
export function useTopSellers() {
  const dispatch = useAppDispatch();
  useLoad([], () => dispatch(getTopSellers()));
  return useAppSelector((state) => state.storeReducer.topSellers);
}
