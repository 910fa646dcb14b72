/*
 * Serves the categories from the Redux store and dispatches their fetch while that list is empty.
 */
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { useLoad } from '@/lib/useLoad';
import { getCategorys } from '@/market/catalogue/productActions';

/** The stored categories, asked for when there are none yet. */
export function useCategoryLoad() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector((state) => state.productReducer.categorys);
  // The key turns null once the store holds a category, so the load is keyed only for an empty
  // list.
  const { status, reload } = useLoad(categories.length === 0 ? ['categories'] : null, () =>
    dispatch(getCategorys()),
  );
  return { categories, isLoading: status === 'loading', hasFailed: status === 'failed', reload };
}

export type CategoryLoad = ReturnType<typeof useCategoryLoad>;

/**
 * Goes through the same load, so using it can also start the fetch.
 */
export const useCategories = () => useCategoryLoad().categories;
