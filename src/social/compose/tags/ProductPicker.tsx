import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { composeStrings } from '@/social/compose/composeStrings';
import type { PostProduct } from '@/social/post/Post';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { ChipRow } from '@/ui/list/ChipRow';
import { Sheet } from '@/ui/overlays/Sheet';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { P } from '@/ui/theme/P';

import { fetchOwnStores, fetchTaggableProducts, priceText, withToggled } from './taggedProducts';

interface Choice {
  initial: PostProduct[];
  onDone: (products: PostProduct[]) => void;
}

/** Chooses products of the member's own stores to tag on a post. */
export function ProductPicker({
  visible,
  onClose,
  ...choice
}: Choice & { visible: boolean; onClose: () => void }) {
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
  const [chosen, setChosen] = useState(initial);
  const [tappedStoreId, setTappedStoreId] = useState<string>();
  const stores = useLoad(['own-stores'], fetchOwnStores);
  const storeId = tappedStoreId ?? stores.data?.[0]?.id;
  const products = useLoad(storeId ? [storeId] : null, () => fetchTaggableProducts(storeId ?? ''));
  const source = storeId ? products : stores;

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
      <ScrollView contentContainerStyle={styles.list}>
        {source.status === 'loading' && <LoadingState />}
        {source.status === 'failed' && <ErrorState title={strings.ppError} onRetry={source.reload} />}
        {source.data?.length === 0 && (
          <EmptyState icon="shopping-bag" title={storeId ? strings.ppEmpty : strings.ppNoStore} />
        )}
        {products.data?.map((product) => (
          <ProductRow
            key={product.id}
            product={product}
            isChosen={chosen.some(({ id }) => id === product.id)}
            onPress={() => setChosen(withToggled(chosen, product))}
          />
        ))}
      </ScrollView>
      <BrandButton
        title={chosen.length > 0 ? `${common.Done} (${chosen.length})` : common.Done}
        onPress={() => onDone(chosen)}
        style={styles.done}
      />
    </>
  );
}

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

const styles = StyleSheet.create({
  store: { maxWidth: 160 },
  list: { flexGrow: 1, paddingHorizontal: 16 },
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
