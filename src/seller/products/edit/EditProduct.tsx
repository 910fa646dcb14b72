/*
 * Lets a seller edit a product's fields and variants in memory before passing them on. The route's
 * record seeds two separate states, the product and its variant rows, and the fields and sheets
 * change those. Save, or the first entry of the actions sheet, then opens the form with the
 * untouched record, the edited one and the new variants. Leaving by the back button calls no
 * hand-over, so the edits are dropped with the screen.
 */
import { useState } from 'react';

import { openAiVideoStudio } from '@/ai/video/openAiVideo';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useCategoryLoad } from '@/market/catalogue/categories/useCategories';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { productFormStrings } from '@/seller/products/form/productFormStrings';
import { Action, type ProductAction } from '@/seller/products/list/Action';
import { productListStrings } from '@/seller/products/list/productListStrings';
import { MediumView } from '@/seller/products/MediumView';
import { StockBottomSheet } from '@/seller/products/variants/StockBottomSheet';
import type { VariantRow } from '@/seller/products/variants/VariantRow';
import { withStock } from '@/seller/products/variants/VariantRow';
import { variantStrings } from '@/seller/products/variants/variantStrings';
import { VarientBottomSheetComponent } from '@/seller/products/variants/VarientBottomSheetComponent';
import { VarientInfoBottomSheet } from '@/seller/products/variants/VarientInfoBottomSheet';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { AddMoreInfoBottomSheet } from './AddMoreInfoBottomSheet';

/** Gathers changes to a product and hands them to its form, which saves them. Nothing is sent from here. */
export function EditProduct() {
  const { data } = useRouteParams(screens.EditProduct);
  const { save } = useStrings();
  const { sellerMode } = usePack(sellerStrings);
  const form = usePack(productFormStrings);
  const list = usePack(productListStrings);
  const strings = usePack(variantStrings);
  // Passed on whole to the details sheet; this screen itself only looks up the chosen category in
  // its list.
  const categories = useCategoryLoad();
  const { data: stores = [] } = useSellerStores();

  // The parameter is only the starting value. It stays unchanged beside the edited copy, and the
  // form is given both.
  const [product, setProduct] = useState(data);
  // Merges into the newest state, not the one of this render, so two changes in a row both hold: a
  // new status followed by a new condition keeps the status. The merge is shallow, and a key given
  // as undefined overwrites the old value.
  const change = (changes: Partial<typeof data>) => setProduct((now) => ({ ...now, ...changes }));
  // Kept apart from the product, whose own productVariantColor is never updated here. Code that
  // needs the current rows must read this state.
  const [variants, setVariants] = useState<VariantRow[]>(data.productVariantColor);
  const details = useSheet();
  const stock = useSheet();
  const adding = useSheet();
  const info = useSheet();
  const actions = useSheet();

  // Passes on only rows without an id. Rows added on this screen are built from size, small, value
  // and color and so have none: with two rows that came with ids and one added, the form gets a
  // list of one.
  const handOver = () =>
    navigate(screens.addproducts, { data, edited: product, variants: variants.filter(({ id }) => !id) });

  // Chosen by the id of the action: '1' does the same as Save, '5' opens the video studio for this
  // product, and any other leads to the product screen without handing the edits over.
  function run(id: ProductAction) {
    if (id === '1') handOver();
    else if (id === '5') openAiVideoStudio({ mode: 'product', productId: product.id });
    else navigate(screens.product);
  }

  // The sheets sit beside the scroll view, not in it. The variant list does not open the sheet for
  // a new variant directly but through closeThen, so one gives way to the other. A new variant
  // goes to the end, which leaves the positions of the earlier rows as they were.
  return (
    <SellerScreen
      eyebrow={sellerMode}
      title={form.editProduct}
      onBack={goBack}
      right={
        <>
          <IconButton icon="more-horizontal" label={list.actions} onPress={actions.open} />
          <BrandButton small title={save} onPress={handOver} />
        </>
      }
    >
      <FormScrollView contentContainerStyle={sb.listContent}>
        <View style={[sb.card, styles.head]}>
          <MediumView medium={product.gallery[0]} style={styles.picture} />
          <Text numberOfLines={2} style={[sb.cardTitle, styles.title]}>
            {product.name}
          </Text>
        </View>
        <View style={[sb.fieldCard, styles.card]}>
          <BrandField label={form.name} value={product.name} onChangeText={(name) => change({ name })} />
          <BrandField
            multiline
            label={form.description}
            value={product.description}
            onChangeText={(description) => change({ description })}
          />
        </View>
        <View style={[sb.card, styles.card]}>
          <BrandButton variant="secondary" title={strings.AddMoreInfo} onPress={details.open} />
          <BrandButton variant="secondary" title={strings.vinfo} onPress={info.open} />
          <BrandButton variant="secondary" title={strings.sInfo} onPress={stock.open} />
        </View>
      </FormScrollView>
      <AddMoreInfoBottomSheet
        {...details.props}
        categories={categories}
        storyData={stores}
        EditSelectedCategory={product.categoryId}
        storeIds={product.store?.id}
        status={product.status}
        condition={product.condition}
        onValueChange={(status) => change({ status })}
        onPress={(storeId) => {
          const store = stores.find(({ id }) => id === storeId);
          // The id and the record are set together so that they cannot name different stores. An
          // id that is not among the loaded stores changes neither.
          if (store) change({ storeId, store });
        }}
        onChange={(categoryId) =>
          change({ categoryId, category: categories.categories.find(({ id }) => id === categoryId) })
        }
        onVChange={(condition) => change({ condition })}
      />
      <StockBottomSheet
        {...stock.props}
        skuData={variants}
        updatedSkuDataChange={(updates) =>
          setVariants(
            variants.map((row, index) => {
              // Updates are matched by position, not by id, since a new row has no id yet. The
              // sheet must therefore answer in the order of skuData: its third entry changes the
              // third row.
              const update = updates[index];
              // A row without an entry stays as it is, so a shorter list of updates does not
              // remove the rows after it.
              return update ? withStock(row, update) : row;
            }),
          )
        }
      />
      <VarientInfoBottomSheet
        {...info.props}
        variantsData={variants}
        onValueChange={() => info.closeThen(adding.open)}
      />
      <VarientBottomSheetComponent
        {...adding.props}
        onValueChange={(size, small, value, color) =>
          setVariants([...variants, { size, small, value, color }])
        }
      />
      <Action visible={actions.visible} onClose={actions.close} product={product} onChange={run} />
    </SellerScreen>
  );
}

/**
 * The title takes the width that the fixed 72-point picture leaves, so a long name wraps and is
 * cut after two lines instead of pushing the picture aside.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  picture: { width: 72, height: 72, borderRadius: 12, overflow: 'hidden' },
  title: { flex: 1 },
  card: { gap: 10 },
});
