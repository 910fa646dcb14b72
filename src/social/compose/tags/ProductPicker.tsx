/*
 * Lets a member tick products from their own stores and hands the whole selection back on Done.
 * The stores load first; the first of them, or the one tapped, decides which products are paged
 * in. The selection is held apart from both, so it survives a change of store and can span
 * several.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostProduct } from '@/social/post/Post';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ChipRow } from '@/ui/list/ChipRow';
import { PagedList } from '@/ui/list/PagedList';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { fetchOwnStores, fetchTaggableProducts, priceText, withToggled } from './taggedProducts';

interface Choice {
  /**
   * Read once, when the choice is mounted; a later change of it does not reach the selection.
   */
  initial: PostProduct[];
  /**
   * Gets the full selection, the initial products included unless they were unticked, and not just
   * what changed.
   */
  onDone: (products: PostProduct[]) => void;
}

/** Chooses products of the member's own stores to tag on a post. */
export function ProductPicker({
  visible,
  onClose,
  ...choice
}: Choice & { visible: boolean; onClose: () => void }) {
  // The sheet's own scrolling is off because the product list scrolls itself, and the fixed height
  // gives that list room to fill.
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      title={usePack(composeStrings).tagProductTitle}
      scroll={false}
      height="90%"
    >
      <ProductChoice {...choice} />
    </Sheet>
  );
}

function ProductChoice({ initial, onDone }: Choice) {
  const common = useStrings();
  const strings = usePack(composeStrings);
  // A working copy that leaves through Done alone, so closing the sheet in another way reports
  // nothing.
  const [chosen, setChosen] = useState(initial);
  const [tappedStoreId, setTappedStoreId] = useState<string>();
  const stores = useLoad(['own-stores'], fetchOwnStores);
  // The first store serves until one is tapped. Undefined while the stores load, after a failure
  // and for a member without any.
  const storeId = tappedStoreId ?? stores.data?.[0]?.id;
  // A null key keeps the list from loading before there is a store. The empty string is there for
  // the type, as the fetch runs with a store id.
  const products = usePagedList(storeId ? [storeId] : null, (page) =>
    fetchTaggableProducts(storeId ?? '', page),
  );

  // Chips appear from two stores on, since one leaves nothing to choose. Without a store id the
  // order of the checks matters: a failure comes first, then loaded but empty stores, and what
  // remains is still loading. Testing for an empty list alone would tell a member whose stores
  // failed that they have none. Ticks are matched by id, because a product from a page is a
  // different object from the same one in `initial`.
  return (
    <>
      {stores.data && stores.data.length > 1 && (
        <ChipRow>
          {stores.data.map(({ id, name }) => (
            <Chip
              key={id}
              label={name}
              selected={id === storeId}
              onPress={() => setTappedStoreId(id)}
              style={styles.store}
            />
          ))}
        </ChipRow>
      )}
      <View style={styles.products}>
        {storeId ? (
          <PagedList
            source={products}
            refreshable={false}
            contentContainerStyle={styles.list}
            skeleton={<LoadingState />}
            failed={<ErrorState title={strings.ppError} onRetry={products.reload} />}
            empty={<EmptyState icon="shopping-bag" title={strings.ppEmpty} />}
            renderItem={({ item }) => (
              <ProductRow
                product={item}
                isChosen={chosen.some(({ id }) => id === item.id)}
                onPress={() => setChosen(withToggled(chosen, item))}
              />
            )}
          />
        ) : stores.status === 'failed' ? (
          <ErrorState title={strings.ppError} onRetry={stores.reload} />
        ) : stores.data ? (
          <EmptyState icon="shopping-bag" title={strings.ppNoStore} />
        ) : (
          <LoadingState />
        )}
      </View>
      <BrandButton
        title={chosen.length > 0 ? `${common.Done} (${chosen.length})` : common.Done}
        onPress={() => onDone(chosen)}
        style={styles.done}
      />
    </>
  );
}

/**
 * Draws one product and holds no state; whether it is ticked is decided by the parent. A product
 * without a name gets an empty title, and one without an image a bag icon in a frame of the same
 * size, so the rows line up.
 */
function ProductRow({
  product,
  isChosen,
  onPress,
}: {
  product: PostProduct;
  isChosen: boolean;
  onPress: () => void;
}) {
  return (
    <ListRow
      title={product.name ?? ''}
      subtitle={priceText(product)}
      selected={isChosen}
      onPress={onPress}
      leading={
        <View style={styles.picture}>
          {product.image ? (
            <UIImage source={{ uri: product.image }} style={StyleSheet.absoluteFill} />
          ) : (
            <Icon name="shopping-bag" color={P.mute} />
          )}
        </View>
      }
    />
  );
}

/**
 * `products` takes the height left between the chips and the button, which keeps Done in view
 * however long the list is. `picture` hides its overflow so that the image filling it follows the
 * rounded corners, and `store` caps the width of a chip with a long store name.
 */
const styles = StyleSheet.create({
  store: { maxWidth: 160 },
  products: { flex: 1 },
  list: { paddingHorizontal: 16 },
  picture: {
    width: 52,
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  done: { margin: 16 },
});
