/*
 * Loads the member's products page by page and shows them as a horizontal row of tiles, of which
 * one can be chosen. The paged list drives `fetchOwnProducts` and yields the status that decides
 * between loading, failure, an empty note and the row. The chosen id lives with the caller: a tap
 * reports an id, and the mark appears when that id comes back as a prop.
 */
import { ui } from '@/ai/kit/ui';
import { aiVideoStrings } from '@/ai/video/aiVideoStrings';
import { Product } from '@/core/api/Product';
import { usePack } from '@/i18n/usePack';
import type { PageRequest } from '@/lib/createPager';
import { type Id, sameId } from '@/lib/sameId';
import { usePagedList } from '@/lib/usePagedList';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { pictureOf } from '@/market/product/productRules';
import { readProductItems } from '@/market/product/readProduct';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Serves both as the limit that is asked for and as the measure of a full page, so the two cannot
 * drift apart.
 */
const PAGE_SIZE = 20;

async function fetchOwnProducts(page: number, { signal }: PageRequest) {
  const items = readProductItems(await Product.sellerProducts({ page, limit: PAGE_SIZE }, signal));
  // A full page is taken as a sign that more follow: 20 items ask for another page, 19 end the
  // list. With exactly 40 products a third request comes back empty and ends it.
  return { items, hasMore: items.length === PAGE_SIZE };
}

interface Props {
  /**
   * Undefined until a product is chosen.
   */
  chosenId?: Id;
  onChoose: (productId: Id) => void;
}

/** The member's own products. */
export function ProductTiles({ chosenId, onChoose }: Props) {
  const strings = usePack(aiVideoStrings);
  const products = usePagedList(['studio-products'], fetchOwnProducts);
  // Loading and failure are settled before the items are counted, so an empty list is not mistaken
  // for a member without products while the first page is under way.
  if (products.status === 'loading') return <LoadingState />;
  if (products.status === 'failed') return <ErrorState onRetry={() => void products.reload()} />;
  if (products.items.length === 0) return <Text style={ui.intro}>{strings.aivNoProducts}</Text>;

  // The chosen id is passed as `extraData` because the items stay the same when the choice moves,
  // and the list needs another sign to draw its rows again.
  return (
    <View style={styles.line}>
      <PagedList
        horizontal
        source={products}
        extraData={chosenId}
        renderItem={({ item }) => (
          <ProductTile
            product={item}
            isChosen={sameId(item.id, chosenId)}
            onPress={() => onChoose(item.id)}
          />
        )}
      />
    </View>
  );
}

interface TileProps {
  product: ProductRecord;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * The choice is told in three ways: the selected state for screen readers, a thicker yellow border
 * and a check mark.
 */
function ProductTile({ product, isChosen, onPress }: TileProps) {
  // Without a picture a bag icon fills a box of the same size, so the names stay on one line
  // across the row.
  const uri = pictureOf(product);
  return (
    <Touchable
      accessibilityLabel={product.name}
      selected={isChosen}
      onPress={onPress}
      style={[styles.tile, isChosen && styles.chosen]}
    >
      {uri ? (
        <UIImage standIn="picture" source={{ uri }} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.bare]}>
          <Icon name="shopping-bag" size={28} color={P.mute} />
        </View>
      )}
      <Text numberOfLines={2} style={styles.name}>
        {product.name}
      </Text>
      {isChosen && (
        <View style={styles.check}>
          <Icon name="check" size={13} color={P.onYellow} />
        </View>
      )}
    </Touchable>
  );
}

/**
 * The negative margin lets the row scroll up to 16 past its container on both sides, and the start
 * padding puts the first tile back in line with the rest. The row's 162 leaves 4 beyond the tile's
 * 158, so a change of one height calls for the other.
 */
const styles = StyleSheet.create({
  line: { height: 162, marginHorizontal: -16, paddingStart: 16 },
  tile: {
    width: 124,
    height: 158,
    marginEnd: 10,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: P.edge,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  chosen: { borderWidth: 4, borderColor: P.yellow },
  picture: { width: '100%', height: 100 },
  bare: { alignItems: 'center', justifyContent: 'center', backgroundColor: P.surfaceAlt },
  name: { padding: 8, fontFamily: fonts.PoppinsSemiBold, fontSize: 12, lineHeight: 16, color: P.ink },
  check: {
    position: 'absolute',
    top: 6,
    end: 6,
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: P.yellow,
  },
});
