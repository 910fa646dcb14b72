/*
 * Shows a seller's products as a paged list and runs the sheets that filter, sort and act on them.
 * `useSellerProducts` holds the choices and loads the rows; `useProductActions` sends the changes
 * and then reloads that same source. A tap on a card's menu stores the product in `picked`, which
 * the action sheet and the delete sheet share. Choices in the filter and sort sheets go straight
 * to the hook but reach the list when they are applied.
 */
import { useState } from 'react';

import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { usePack } from '@/i18n/usePack';
import { createStore } from '@/lib/createStore';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { RefusalDialogs } from '@/seller/embed/RefusalDialogs';
import { sb } from '@/seller/kit/sb';
import { SellerEmpty } from '@/seller/kit/SellerEmpty';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import type { SellerProduct } from '@/seller/products/SellerProduct';
import { VideoViewer } from '@/seller/products/VideoViewer';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { PagedList } from '@/ui/list/PagedList';
import { useSheet } from '@/ui/overlays/useSheet';

import { Action, type ProductAction } from './Action';
import { DeleteProductSheet } from './DeleteProductSheet';
import { FilterModal } from './FilterModal';
import { ListControls } from './ListControls';
import { ProductFiltermodel } from './ProductFiltermodel';
import { productListStrings } from './productListStrings';
import { SellerProductCard } from './SellerProductCard';
import { useProductActions } from './useProductActions';
import { useSellerProducts } from './useSellerProducts';

/**
 * Kept outside the component so that it stays the same object between renders, as React Native
 * lists don't accept a changing viewability config. A row counts as in view once half of it shows.
 */
const PARTLY_VISIBLE = { itemVisiblePercentThreshold: 50 };

const edit = (data: SellerProduct) => navigate(screens.addproducts, { data });

/** Every product of the seller's stores, drafts and archived ones included. */
export function SellerProducts() {
  const { sellerMode, products: title } = usePack(sellerStrings);
  const strings = usePack(productListStrings);
  const list = useSellerProducts();
  // Takes the reload of the list above, so that an action done here is followed by fresh rows
  // here.
  const act = useProductActions(list.source.reload);
  const filtering = useSheet();
  const sorting = useSheet();
  const acting = useSheet();
  const deleting = useSheet();
  // Stays set after the action sheet closes, because the delete sheet that may follow still needs
  // to know the product.
  const [picked, setPicked] = useState<SellerProduct>();
  const [watched, setWatched] = useState<SellerProduct>();
  // Created once per mount by the initializer. Its setter isn't taken, so scrolling writes ids
  // into the store without setting state on this screen; the cards receive the store itself.
  const [inView] = useState(() => createStore<string[]>([]));
  const clearance = useBottomTabBarClearance();

  // Opens the same screen as `edit`, but passes no product along.
  const add = () => navigate(screens.addproducts);

  // Maps the ids of the action sheet to what is done with the picked product. '4' deletes nothing
  // yet: it opens a second sheet, and the deletion starts when that one is confirmed.
  function run(id: ProductAction) {
    if (!picked) return;
    if (id === '1') edit(picked);
    if (id === '2') act.duplicate(picked);
    if (id === '3') act.archive(picked);
    if (id === '4') deleting.open();
    if (id === '5') openAiVideoStudio({ mode: 'product', productId: picked.id });
  }

  return (
    <SellerScreen
      eyebrow={sellerMode}
      title={title}
      right={<BrandButton small icon="plus" title={strings.addProduct} onPress={add} />}
    >
      <PagedList
        source={list.source}
        header={
          <ListControls
            storeId={list.storeId}
            onStore={list.setStoreId}
            hasFilters={list.hasFilters}
            hasSorts={list.hasSorts}
            onFilter={filtering.open}
            onSort={sorting.open}
          />
        }
        empty={
          list.isNarrowed ? (
            <SellerEmpty icon="search" title={strings.noMatches} />
          ) : (
            <SellerEmpty icon="package" title={strings.noProducts} text={strings.noProductsHint} />
          )
        }
        contentContainerStyle={[sb.listContent, { paddingBottom: clearance }]}
        viewabilityConfig={PARTLY_VISIBLE}
        onViewableItemsChanged={({ viewableItems }) => inView.set(viewableItems.map(({ item }) => item.id))}
        renderItem={({ item }) => (
          <SellerProductCard
            item={item}
            inView={inView}
            busy={act.isBusy(item.id)}
            onEdit={edit}
            onWatch={setWatched}
            onMore={(product) => {
              // The product is set along with opening the sheet, so both arrive in the same render
              // and the sheet doesn't show the previous one.
              setPicked(product);
              acting.open();
            }}
          />
        )}
      />
      <Action visible={acting.visible} onClose={acting.close} product={picked} onChange={run} />
      <DeleteProductSheet
        {...deleting.props}
        product={picked}
        onConfirm={() => {
          // Closing the sheet doesn't clear `picked`, so the product is still there for the
          // deletion on the next line.
          deleting.close();
          if (picked) act.deleteProduct(picked);
        }}
      />
      <FilterModal
        visible={filtering.visible}
        onClose={filtering.close}
        onChange={list.choose('categoryId')}
        onValueChange={list.choose('condition')}
        onRadioChange={list.choose('shipping')}
        onRadioChange1={list.choose('outOfStock')}
        onVChange={list.choose('priceType')}
        onSave={() => {
          // Closing the sheet in another way skips this step, and the list goes on with the
          // filters applied before.
          list.applyFilters();
          filtering.close();
        }}
      />
      <ProductFiltermodel
        isVisible={sorting.visible}
        onPressCancle={() => {
          // Leaving by this button applies the sort choices only if they have all been cleared. A
          // sort that was chosen but not saved stays without effect.
          list.applyClearedSorts();
          sorting.close();
        }}
        onSortByPrice={list.choose('price')}
        onSortByPublicaton={list.choose('publication')}
        onSortByProduct={list.choose('product')}
        onSaveFilter={() => {
          list.applySorts();
          sorting.close();
        }}
      />
      <RefusalDialogs refusals={act.refusals} />
      <VideoViewer video={watched?.gallery[0]} onClose={() => setWatched(undefined)} />
    </SellerScreen>
  );
}
