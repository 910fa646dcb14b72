import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { ProductPreviewData } from './preview/ProductPreviewData';
import type { SellerProduct } from './SellerProduct';
import type { Combination } from './variants/Combination';
import type { VariantRow } from './variants/VariantRow';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    Product: undefined;
    /**
     * Without a product it creates one, in the team store given. `edited` is the product with what the older editor
     * has changed, whose new `variants` are saved with it.
     */
    AddProducts:
      | { data?: SellerProduct; edited?: SellerProduct; variants?: VariantRow[]; teamStoreId?: Id }
      | undefined;
    /** `viewProduct` leaves out the way into the cart. */
    ViewProductDetails: { data: ProductPreviewData; viewProduct?: boolean };
    /** `scr` 1 follows a new product, whose editor is done with; 2 goes back to where it was opened. */
    AddVariant: { productId: Id; scr: 1 | 2 };
    /** `screen` 1 leads back to "AddVariant". */
    VariantList: { productId: Id; screen: 1 | 2 };
    VariantImageUpload: { combinationId: Id; productId: Id; data: Combination } | undefined;
    ZibboBlackFriday: object | undefined;
    CreateListing: undefined;
    EditProduct: { data: SellerProduct };
    GetVariants: undefined;
  }
}

export const routes: Routes = {
  [screens.blackFridaySeller]: {
    load: async () => (await import('./sale/BlackFridaySellerScreen')).BlackFridaySellerScreen,
  },
  [screens.createListing]: {
    load: async () => (await import('./quick/CreateListingPage')).CreateListingPage,
  },
  [screens.addVariant]: { load: async () => (await import('./variants/AddVariant')).AddVariant },
  [screens.variantList]: { load: async () => (await import('./variants/VariantList')).VariantList },
  [screens.vImageUpload]: {
    load: async () => (await import('./variants/VariantImageUpload')).VariantImageUpload,
  },
  [screens.getVariant]: { load: async () => (await import('./variants/GetVariants')).GetVariants },
  [screens.EditProduct]: { load: async () => (await import('./edit/EditProduct')).EditProduct },
  [screens.addproducts]: { load: async () => (await import('./form/AddProduct')).AddProduct },
  [screens.ViewProductDetails]: {
    load: async () => (await import('./preview/ViewProductDetails')).ViewProductDetails,
  },
  [screens.product]: { load: async () => (await import('./list/SellerProducts')).SellerProducts },
};
