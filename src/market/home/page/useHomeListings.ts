/*
 * Loads products and categories into the app's store, reads them back with selectors, and joins
 * them with the curated sections into one object for the home. Products are narrowed to the
 * category first, so the wall and the big-buy list both follow the selection, while `products`
 * stays whole.
 */
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { getCategorys, getProductsList } from '@/market/catalogue/productActions';
import { useHomeSections } from '@/market/home/sections/useHomeSections';
import { layOutWall } from '@/market/home/wall/layOutWall';
import { useIsWatched } from '@/navigation/useIsWatched';

/** The home's own lists. They load again whenever the member comes back to it. */
export function useHomeListings(categoryId: string | undefined) {
  const dispatch = useAppDispatch();
  const categories = useAppSelector((state) => state.productReducer.categorys);
  const products = useAppSelector((state) => state.productReducer.allProducts);
  const sections = useHomeSections(categoryId);
  // What the promises resolve to is not used here. `lists` serves for its status and reload
  // functions, and the data arrives through the selectors above.
  const lists = useLoad([], () => Promise.all([dispatch(getProductsList()), dispatch(getCategorys())]));
  useOnReturn(useIsWatched(), () => Promise.all([lists.reload(), sections.reload()]));

  const inCategory = categoryId ? products.filter((product) => product.categoryId === categoryId) : products;
  const wall = layOutWall(inCategory, sections.data?.bestSellers);
  const isLoading = lists.status === 'loading' || sections.loading;
  // A chosen category counts as content by itself, so one without products does not make the whole
  // marketplace look empty. Without a category, an empty wall and 3 new arrivals give `isEmpty`
  // false; an empty wall and none give undefined during a load and true after it.
  const hasProducts = Boolean(categoryId) || wall.length > 0 || Boolean(sections.data?.newArrivals.length);

  return {
    categories,
    products,
    sections,
    wall,
    bigBuyProducts: inCategory.filter(({ isBigBuy }) => isBigBuy),
    isLoading,
    /** Undefined until it is known. */
    isEmpty: hasProducts ? false : isLoading ? undefined : true,
    hasFailed: sections.failed || lists.isBehind,
    refreshing: lists.refreshing,
    // `refreshing` follows the lists alone, so it can end before the sections have reloaded.
    refresh: () => Promise.all([lists.refresh(), sections.reload()]),
  };
}

export type HomeListings = ReturnType<typeof useHomeListings>;
