/*
 * Draws the form for both listing a new product and changing an existing one, and joins the hooks
 * behind it. The form state holds two drafts, the one it was opened with and the one being edited;
 * fields read the edited one and write back through edit or change. From that draft and the loaded
 * stores and categories, a render derives the currency, sizes, store and category and hands them
 * to useProductEditor, whose callAddNewProduct both save buttons call. The media picker and the
 * digital hook come before the editor because it takes them as input. Whether the route brought a
 * product decides the mode.
 */
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { eur } from '@/core/format/money/fiat';
import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { typedDigits } from '@/lib/amount';
import { sameId } from '@/lib/sameId';
import { useChanged } from '@/lib/useChanged';
import { useLoad } from '@/lib/useLoad';
import { useTyped } from '@/lib/useTyped';
import { useCategoryLoad } from '@/market/catalogue/categories/useCategories';
import { AuctionPrice } from '@/market/product/auction/AuctionPrice';
import { auctionStr } from '@/market/product/auction/auctionStr';
import {
  hasVariantPrices,
  hasVariantStock,
  stockLeft,
  variantPriceText,
} from '@/market/product/variantRules';
import { useRegion } from '@/money/region/useRegion';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { previewOf } from '@/seller/products/preview/ProductPreviewData';
import { productChanges } from '@/seller/products/productChanges';
import { fetchVariantList } from '@/seller/products/variants/Combination';
import { FormCard } from '@/seller/stores/form/FormCard';
import { ZibboSellerAddStoreFormHeaderComponent } from '@/seller/stores/form/ZibboSellerAddStoreFormHeaderComponent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { CustomeTextInput } from '@/ui/inputs/CustomeTextInput';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { View } from '@/ui/primitives';
import { BrandRow } from '@/ui/rows/BrandRow';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { apparelKind, sizeSetFor } from './apparel';
import { BrandSearchField } from './BrandSearchField';
import { BookInfoSection } from './digital/BookInfoSection';
import { DigitalFileSellerSection } from './digital/DigitalFileSellerSection';
import { useDigitalProduct } from './digital/useDigitalProduct';
import { ListingSection } from './ListingSection';
import { MediaSection } from './MediaSection';
import { pendingStore, storeChoices, useOfferedStores, withOnlyStore } from './offeredStores';
import { ParcelSection } from './ParcelSection';
import { PriceRow } from './PriceRow';
import { ProductDialogs } from './ProductDialogs';
import {
  availableOf,
  type ProductDraft,
  startDraft,
  stockWith,
  typedCurrencyOf,
  uncountedFields,
} from './ProductDraft';
import { productFormStrings } from './productFormStrings';
import { SizeSelector } from './SizeSelector';
import { StorePendingBanner } from './StorePendingBanner';
import { useKeptDraft } from './useKeptDraft';
import { useMediaPicker } from './useMediaPicker';
import { MINDS_REVIEW, productFormOf, useProductEditor } from './useProductEditor';
import { VariantsRow } from './VariantsRow';

/**
 * Goes to the name input as maxLength, and that input also shows a counter, so the seller sees the
 * limit coming.
 */
const NAME_LENGTH = 120;
/**
 * The description has a limit too, but its input shows no counter.
 */
const DESCRIPTION_LENGTH = 3000;

/** Lists a new product, or changes the one that it was opened with. */
export function AddProduct() {
  // The top inset pads the whole screen, so the header clears the status bar. The bottom one goes
  // into the scrolled content instead: an inset of 34 gives 34 + 40 = 74 below the last button.
  const insets = useSafeAreaInsets();
  const language = useLanguage();
  const { save } = useStrings();
  const strings = usePack(productFormStrings);
  // Without route params the empty object leaves product undefined, and that is what makes this a
  // form for a new product. When the route gives no edited product, edited falls back to product,
  // so both drafts start from the same values.
  const {
    data: product,
    edited = product,
    variants,
    teamStoreId,
  } = useRouteParams(screens.addproducts) ?? {};
  // They may have been made from here.
  const current = useChanged(productChanges, product);
  // Read from current and not from product, so that a change made since the form was opened is
  // seen. An auction takes the place of the two price fields below, even where there are variant
  // prices.
  const auction = current?.auction;
  // False for a new product as well, since current is then undefined. It also gates the load
  // below: the switched-off variants are fetched only for an existing product that has no
  // combinations of its own.
  const isOfferedInSizes = Boolean(current?.productVariantCombination.length);
  // A product is read without the sizes and colours that are switched off, and its seller may want them back.
  const switchedOff = useLoad(product && !isOfferedInSizes ? ['variants-off', product.id] : null, (signal) =>
    fetchVariantList(product?.id ?? '', signal),
  ).data;
  // With 0 combinations on the product and 3 switched off, this is true and the button to the
  // variant list is shown. Until that load has answered, such a product counts as having none.
  const hasVariants = isOfferedInSizes || Boolean(switchedOff?.combinations.length);
  const region = useRegion({ prompt: true });
  const categories = useCategoryLoad();
  const offered = useOfferedStores(product);
  // Choices are what the seller may pick from and what the chosen store is looked up in. The full
  // offered.stores is still needed further down, to find out whether the chosen store is pending.
  const choices = storeChoices(offered.stores, product);

  // Names this form by its product, or by 'new', together with the team store. The typed state,
  // the digital file, the editor and the kept draft all get this same key, so they must go on
  // sharing it or they would no longer speak of the same form.
  const what = productFormOf(product?.id ?? 'new', teamStoreId);
  // The two drafts may differ from the start: opened is built from the product, draft from the
  // edited version that the route may bring along. Changes carried in that way are thus already a
  // difference between the two.
  const [{ opened, draft: typed }, setForm] = useTyped(what, () => {
    return { opened: startDraft(product, teamStoreId), draft: startDraft(edited, teamStoreId) };
  });
  // Takes a function of the draft as it is when the update is applied, not as it was at the last
  // render. Two updates in a row, say a photo that arrives while the name is being typed,
  // therefore both survive. Fields that next doesn't return keep their value.
  const edit = (next: (now: ProductDraft) => Partial<ProductDraft>) =>
    setForm((now) => ({ ...now, draft: { ...now.draft, ...next(now.draft) } }));
  // Only a new product whose stores have loaded without failure is settled. Before that the
  // choices may be incomplete, and a store that looks like the only one might not be.
  const isSettled = !product && !offered.isLoading && !offered.hasFailed;
  // The result is worked out again at each render and isn't written to the form state. Code that
  // needs the store must read draft, because the draft that edit hands to its callback is the
  // typed one.
  const draft = isSettled ? withOnlyStore(typed, choices) : typed;
  // For values that don't depend on what was there before. A change that builds on the present
  // value, such as one to the gallery or the stock, has to go through edit.
  const change = (changes: Partial<ProductDraft>) => edit(() => changes);
  // Called for a product that isn't digital too, since a hook may not be called conditionally; the
  // draft's switch is passed in instead.
  const digital = useDigitalProduct(what, product, draft.isDigital);
  // New media are put after those in the gallery at the moment they arrive. If the seller removes
  // one of two photos while three more are being prepared, the result is 1 + 3 = 4, and the
  // removed one doesn't come back.
  const picker = useMediaPicker((media) => edit(({ gallery }) => ({ gallery: [...gallery, ...media] })));

  // The loaded list comes first, so a newly chosen category is found there. The product's own
  // category stands in while the list is loading or when the list doesn't hold it; a new product
  // has no such fallback and gets undefined.
  const category = categories.categories.find(({ id }) => sameId(id, draft.categoryId)) ?? product?.category;
  // Empty for an existing product, which hides the size selector; its sizes are handled as
  // variants. For a new one the set follows the category's name, so it can change whenever another
  // category is chosen.
  const sizeSet = product ? [] : sizeSetFor(apparelKind(category?.name));
  // The draft may still hold sizes picked under another category. With 'M' and '42' in the draft
  // and a set of S, M and L, only 'M' is shown and sent. The draft itself isn't trimmed here, so
  // going back to the former category brings '42' back unless sizes were chosen in between.
  const sizes = draft.sizes.filter((size) => sizeSet.includes(size));
  // An existing product keeps its own currency. For a new one, the currency recorded with the
  // typed prices goes before the region, which decides only while neither of the others gives an
  // answer.
  const pricedIn = product?.currency ?? typedCurrencyOf(draft) ?? region.currency;
  // Accepts both spellings in either case: 'eur' and 'EURO' both become true. Whatever doesn't
  // begin with EUR is treated as dollars on the next two lines.
  const isEuro = pricedIn.toUpperCase().startsWith('EUR');
  const currency = isEuro ? 'EUR' : 'USD';
  // The same currency has two spellings: for euros the price rows and the draft get 'EUR', while
  // the editor and the preview get 'EURO'. For dollars both are 'USD'. Swapping the two would mix
  // up the spellings.
  const sentCurrency = isEuro ? 'EURO' : 'USD';
  // An edited product has its own, and must not count as changed by it.
  const changePrice = (prices: Partial<ProductDraft>) => change(product ? prices : { ...prices, currency });
  const pending = pendingStore(offered.stores, draft.storeId);
  // Counts for a new product only. When an existing one is edited, a pending store neither shows
  // the banner nor is reported to the editor.
  const isStorePending = !product && pending.isPending;
  // Used for the preview alone; undefined as long as no choice matches the draft's store.
  const store = choices.find(({ id }) => sameId(id, draft.storeId));
  // Gets the opened draft beside the edited one, so it can tell what has changed. The sizes are
  // passed apart from the draft because draft.sizes may hold some that don't fit the category, and
  // the currency in the spelling used for sending.
  const editor = useProductEditor({
    what,
    opened,
    product,
    variants,
    draft,
    // Writes the newer values to both drafts. If opened and draft both have a price of 10 and 12
    // comes in, both become 12 and the field still counts as untouched. Written to draft alone, it
    // would look like a change made by the seller. Text typed into one of these fields is
    // replaced.
    onNewer: (fields) =>
      setForm((now) => ({ opened: { ...now.opened, ...fields }, draft: { ...now.draft, ...fields } })),
    sizes,
    uncounted: uncountedFields(current),
    currency: sentCurrency,
    isStorePending,
    store: { id: draft.storeId, name: pending.name },
    digital,
    picker,
  });

  // The seller is told that the draft stays here until the store is approved, also where only the server knows of that.
  useKeptDraft(what, isStorePending || (!product && editor.refusals.pendingSheet.visible));

  // Runs once, after the first render, and leaves the screen when the check answers false. The
  // empty list keeps it from asking again while the seller types.
  useEffect(() => {
    if (!requireCompleteProfileForService()) goBack();
  }, []);

  // Shows the draft as it stands, without saving it. It passes current beside the draft, along
  // with the category and store found above.
  const pressPreviewProduct = () =>
    navigate(screens.ViewProductDetails, {
      viewProduct: true,
      data: previewOf(draft, { product: current, category, store, currency: sentCurrency }),
    });

  // Prices have three forms, tried in order: the auction, then a row leading to the variants when
  // they carry prices, then the two editable rows; the cost can be edited in all three. Stock
  // likewise gives way to the variants. Switching to digital swaps the parcel section for the file
  // and book sections but changes only isDigital, so the parcel values stay in the draft. The
  // variants card needs a product id, so a new product doesn't have it.
  return (
    <View style={[sb.screen, { paddingTop: insets.top }]}>
      <ZibboSellerAddStoreFormHeaderComponent
        headerTitleText={product ? strings.editProduct : strings.addpro}
        saveLabelText={save}
        busy={editor.busy}
        onNavigateBack={goBack}
        onPreview={pressPreviewProduct}
        onSaveForm={() => editor.callAddNewProduct(MINDS_REVIEW)}
      />
      <Form sending={editor.saving} title={draft.name || strings.addpro}>
        <FieldProblems value={editor.fields.shown}>
          <FormScrollView contentContainerStyle={{ paddingTop: 8, paddingBottom: insets.bottom + 40 }}>
            {isStorePending && (
              <StorePendingBanner
                storeName={pending.name}
                onPress={() => editor.refusals.tellPending(pending)}
              />
            )}
            <FormCard number={1} title={strings.media}>
              <FieldFrame required field="gallery" label={strings.addMedia}>
                <MediaSection
                  gallery={draft.gallery}
                  picker={picker}
                  onChange={(changeGallery) => edit(({ gallery }) => ({ gallery: changeGallery(gallery) }))}
                />
              </FieldFrame>
            </FormCard>
            <FormCard number={2} title={strings.details}>
              <FieldFrame required field="name" label={strings.name}>
                <CustomeTextInput
                  brand
                  showCharCounter
                  multiline={false}
                  accessibilityLabel={strings.name}
                  maxLength={NAME_LENGTH}
                  value={draft.name}
                  onChangeText={(name) => change({ name })}
                />
              </FieldFrame>
              <FieldFrame required field="description" label={strings.description}>
                <CustomeTextInput
                  brand
                  numberOfLines={5}
                  accessibilityLabel={strings.description}
                  placeholder={strings.descriptionPh}
                  maxLength={DESCRIPTION_LENGTH}
                  value={draft.description}
                  onChangeText={(description) => change({ description })}
                />
              </FieldFrame>
              <BrandSearchField
                ref={editor.brandField}
                label={strings.brand}
                placeholder={strings.brandPh}
                otherTpl={strings.brandOther}
                noneLabel={strings.brandNone}
                value={draft.brand}
                onChange={(brand) => change({ brand })}
              />
            </FormCard>
            <FormCard number={3} title={strings.prices}>
              {auction ? (
                <AuctionPrice auction={auction} texts={auctionStr(language)} format={eur} />
              ) : current && hasVariantPrices(current) ? (
                <VariantsRow
                  productId={current.id}
                  label={strings.fullPrice}
                  value={variantPriceText(current)}
                />
              ) : (
                <>
                  <PriceRow
                    required
                    field="defaultPrice"
                    label={strings.fullPrice}
                    value={draft.defaultPrice}
                    onChange={(defaultPrice) => changePrice({ defaultPrice })}
                    currency={currency}
                    tokens={draft.acceptedTokens}
                  />
                  <PriceRow
                    field="price"
                    label={strings.salePrice}
                    value={draft.price}
                    onChange={(price) => changePrice({ price })}
                    currency={currency}
                    tokens={draft.acceptedTokens}
                  />
                </>
              )}
              <PriceRow
                required
                field="costPerItem"
                label={strings.costPerItem}
                hint={strings.costHint}
                value={draft.costPerItem}
                onChange={(costPerItem) => changePrice({ costPerItem })}
                currency={currency}
              />
            </FormCard>
            <FormCard number={4} title={strings.stock}>
              {current && hasVariantStock(current) ? (
                <VariantsRow
                  productId={current.id}
                  label={strings.inventory}
                  value={String(stockLeft(current))}
                />
              ) : (
                <BrandField
                  required
                  field="total"
                  label={strings.inventory}
                  keyboardType="number-pad"
                  hint={strings.inventoryHint}
                  value={availableOf(draft)}
                  onChangeText={(typed) => edit((now) => stockWith(typedDigits(typed), now))}
                />
              )}
              <BrandField
                required
                field="sku"
                label={strings.sku}
                autoCorrect={false}
                autoCapitalize="characters"
                value={draft.sku}
                onChangeText={(sku) => change({ sku })}
              />
            </FormCard>
            <FormCard number={5} title={strings.listing}>
              <ListingSection
                stores={choices}
                offered={offered}
                storeId={draft.storeId}
                categories={categories}
                category={category}
                condition={draft.condition}
                status={draft.status}
                onChange={change}
              />
              {sizeSet.length > 0 && (
                <SizeSelector
                  label={strings.sizes}
                  hint={strings.sizesHint}
                  sizes={sizeSet}
                  value={sizes}
                  onChange={(chosen) => change({ sizes: chosen })}
                />
              )}
            </FormCard>
            <FormCard number={6} title={strings.delivery}>
              <BrandRow
                icon="download"
                label={strings.digital}
                sub={strings.digitalHint}
                toggle={{ value: draft.isDigital, onValueChange: (isDigital) => change({ isDigital }) }}
              />
              {draft.isDigital ? (
                <>
                  <DigitalFileSellerSection
                    file={digital.file}
                    pending={digital.pending !== undefined}
                    progress={digital.progress}
                    busy={digital.busy}
                    error={digital.error}
                    onPick={digital.onPickDigitalFile}
                    onRemove={digital.onRemoveDigitalFile}
                  />
                  <FieldFrame field="book">
                    <BookInfoSection value={digital.book} onChange={digital.setBook} />
                  </FieldFrame>
                </>
              ) : (
                <ParcelSection
                  packageSize={draft.packageSize}
                  weight={{ weightMin: draft.weightMin, weightMax: draft.weightMax }}
                  onChange={change}
                />
              )}
            </FormCard>
            {product && (
              <FormCard number={7} title={strings.variants}>
                <BrandButton
                  small
                  variant="secondary"
                  icon="plus"
                  title={strings.addVariants}
                  onPress={() => navigate(screens.addVariant, { productId: product.id, scr: 2 })}
                />
                {hasVariants && (
                  <BrandButton
                    small
                    variant="secondary"
                    icon="layers"
                    title={strings.seeVariants}
                    onPress={() => navigate(screens.variantList, { productId: product.id, screen: 2 })}
                  />
                )}
              </FormCard>
            )}
            <BrandButton
              title={product ? strings.saveChanges : strings.addpro}
              loading={editor.busy}
              onPress={() => editor.callAddNewProduct(MINDS_REVIEW)}
              style={sb.gutter}
            />
          </FormScrollView>
        </FieldProblems>
      </Form>
      <ProductDialogs editor={editor} keepsDraft={!product} />
    </View>
  );
}
