/*
 * Loads a short list of the seller's products and shows it as a shelf of cards, or as an inviting
 * card when there are none. Pressing a product opens the editor with the latest record that
 * `productChanges` knows, which may be newer than the one on the card. Both ways of adding share
 * one handler, which leads to the store editor first if the seller has no store.
 */
import { compact } from 'es-toolkit';

import type { StringsOf } from '@/i18n/definePack';
import { forwardArrow } from '@/i18n/rtlFlip';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { coverOf } from '@/market/product/productRules';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { brand } from '@/seller/kit/brand';
import { BrandEmptyCard } from '@/seller/kit/BrandEmptyCard';
import { productChanges } from '@/seller/products/productChanges';
import { fetchSellerProducts } from '@/seller/products/SellerProduct';
import { useStockText } from '@/seller/products/useStockText';
import { Text } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { P } from '@/ui/theme/P';

import { ProductBoxIcon } from './homeIcons';
import type { sellerHomeStrings } from './sellerHomeStrings';
import { Shelf, ShelfCard } from './Shelf';

/**
 * The answer is not cut afterwards, so this limit is what keeps the shelf short.
 */
const QUERY = { page: 1, limit: 5 };

interface Props {
  strings: StringsOf<typeof sellerHomeStrings>;
  /** The way to a product begins with a store then. */
  lacksStore: boolean;
}

/** The seller's latest products. */
export function ProductSection({ strings, lacksStore }: Props) {
  const { update } = useStrings();
  const stockText = useStockText(strings.available);
  const products = useLoad(['home-products'], async (signal) => {
    // Taken before the request and called with its answer, so the two calls enclose the whole
    // fetch. Asking after the `await` would miss that span.
    const hear = productChanges.ask();
    const latest = await fetchSellerProducts(QUERY, signal);
    // A fetch that throws skips this line, so just a list that has arrived is handed on.
    hear(latest);
    return latest;
  });
  // A card hands its record to the editor, which must not start from an older one.
  useOnReturn(useIsWatched(), products.reload);

  const add = () => navigate(lacksStore ? screens.addstore : screens.addproducts);
  // Outline and accent have the same colour, which makes the icon a single tone.
  const icon = <ProductBoxIcon size={30} color={P.onYellow} accent={P.onYellow} />;

  // `productChanges.latest` runs at the press and not while drawing, so a save noted after the
  // list was loaded still reaches the editor. `compact` drops an empty part of the meta line:
  // without a store name the stock text stands alone, with no " · " after it.
  return (
    <Loaded source={products}>
      {(items) =>
        items.length === 0 ? (
          <BrandEmptyCard
            icon={icon}
            headline={strings.createProduct}
            lede={lacksStore ? strings.sellerProductNeedsStore : strings.sellerProductLede}
            ctaLabel={strings.addProductCta}
            onPress={add}
          />
        ) : (
          <Shelf addIcon={icon} addLabel={strings.addProductCta} onAdd={add}>
            {items.map((product) => (
              <ShelfCard
                key={product.id}
                picture={coverOf(product)}
                title={product.name}
                meta={compact([stockText(product), product.store?.name]).join(' · ')}
                onPress={() => navigate(screens.addproducts, { data: productChanges.latest(product) })}
              >
                <Text style={[brand.viewAll, { marginTop: 8 }]}>{`${update} ${forwardArrow()}`}</Text>
              </ShelfCard>
            ))}
          </Shelf>
        )
      }
    </Loaded>
  );
}
