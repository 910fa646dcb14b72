import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { ProductRecord, VariantCombination } from './ProductRecord';

/** As much of a product as the opener knows. A link knows only the id. */
type KnownProduct = Partial<Omit<ProductRecord, 'id'>> & { id: string | number };

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ProductDetails: {
      data: KnownProduct;
      bigBuy?: boolean;
      isActiveToday?: boolean;
      /** The size and colour that the buyer chose before. Unless given, the page opens with what the card of `data` adds. */
      variant?: Pick<VariantCombination, 'colorValue' | 'sizeValue'>;
    };
    ViewAllProdcuttScreen: { data?: readonly KnownProduct[]; bigBuy?: boolean } | undefined;
    Whishlist: undefined;
  }
}

export const routes: Routes = {
  [screens.productDetails]: {
    load: async () => (await import('./details/ProductDetailsScreen')).ProductDetailsScreen,
  },
  [screens.ViewAllProdcuttScreen]: {
    load: async () => (await import('./viewAll/ViewAllProdcuttScreen')).ViewAllProdcuttScreen,
  },
  [screens.whishlist]: { load: async () => (await import('./wishlist/Whishlist')).Whishlist },
};
