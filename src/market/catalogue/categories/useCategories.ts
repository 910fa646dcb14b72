import { useEffect } from 'react';

import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { getCategorys } from '@/market/catalogue/productActions';

/** The stored categories, asked for once when there are none yet. */
export function useCategories() {
  const dispatch = useAppDispatch();
  const categories = useAppSelector((state) => state.productReducer.categorys);
  const isMissing = categories.length === 0;

  useEffect(() => {
    if (isMissing) void dispatch(getCategorys());
  }, [isMissing, dispatch]);

  return categories;
}
