/*
 * Shows a product to its seller in the layout of a buyer's page, from route parameters alone
 * except for the store's accepted tokens, which are loaded. Everything above the reviews is the
 * header of one list, and the reviews are that list's rows. Opening the reviews section therefore
 * fills the list instead of the section itself, which keeps a long set of reviews from being drawn
 * at once. Gallery, stars and prices are parts of that header, each fed from the same data.
 */
import { range, round } from 'es-toolkit';
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Product } from '@/core/api/Product';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { conditionChoices } from '@/market/catalogue/conditions';
import {
  currencyStoreSupport,
  defaultCurrency,
  normalizeAcceptedTokens,
} from '@/market/catalogue/storeTokens';
import { cleanText } from '@/market/product/details/cleanText';
import { toUsd } from '@/money/region/fiat';
import { useFiat } from '@/money/region/useFiat';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlashList } from '@/platform/FlashList';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { MediumView } from '@/seller/products/MediumView';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { useScrolledPages } from '@/ui/list/useScrolledPages';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Accordion } from './Accordion';
import { DropDownCurrencyConvert } from './DropDownCurrencyConvert';
import { PreviewSelectors } from './PreviewSelectors';
import { previewStrings } from './previewStrings';
import { pricesOf, type ProductPreviewData } from './ProductPreviewData';
import { Review } from './Review';
import { ReviewItem } from './ReviewItem';

/**
 * The space on either side of a slide. It is taken off the slide's width and given back as
 * padding, so the two uses must stay equal.
 */
const SLIDE_MARGIN = 10;

/**
 * Pages through the media sideways, or shows one empty frame of the same size when there are none.
 */
function Gallery({ gallery }: Pick<ProductPreviewData, 'gallery'>) {
  const { width, height } = useWindowDimensions();
  const [page, setPage] = useState(0);
  // The page size is the full window width and not the slide's, since paging stops at whole widths
  // of the scroller.
  const { scroller } = useScrolledPages({ size: width, index: page, onSelect: setPage });
  // In a window of 390 by 844 a slide is 370 wide and 422 high, and with 10 of padding on both
  // sides its page is again 390.
  const size = { width: width - 2 * SLIDE_MARGIN, height: height / 2 };
  if (gallery.length === 0)
    return <MediumView medium={undefined} style={[styles.slide, size, { marginHorizontal: SLIDE_MARGIN }]} />;
  // Only the current page and its neighbours hold a medium, and only the current one plays. On
  // page 3 those are 2, 3 and 4. The other pages stay as empty boxes of full width, because
  // without them the scroll positions of later pages would shift.
  return (
    <View style={{ height: size.height }}>
      <ScrollView {...scroller} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {gallery.map((item, index) => (
          <View key={item.id ?? item.path ?? item.url} style={{ width, paddingHorizontal: SLIDE_MARGIN }}>
            {Math.abs(index - page) <= 1 && (
              <MediumView medium={item} plays={index === page} style={[styles.slide, size]} />
            )}
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

/** Counts up: any part of a star makes a whole one. */
function Stars({ rating }: Pick<ProductPreviewData, 'rating'>) {
  // Star indexes run from 0 to 4 and are lit while below the rating, so 4.2 lights all five and 4
  // lights four. An undefined rating lights none and writes no text, whereas null writes that it
  // is loading.
  return (
    <View style={styles.stars}>
      {range(5).map((star) => (
        <Icon
          key={star}
          type="Ionicons"
          name="star"
          size={18}
          color={star < (rating ?? 0) ? '#D72E2A' : '#EBEBEB'}
        />
      ))}
      {rating !== undefined && (
        <Typography variant="eyebrow" numberOfLines={1}>
          {rating === null ? 'Loading Rating...' : `${round(rating, 1)} Reviews`}
        </Typography>
      )}
    </View>
  );
}

/**
 * Shows the price, the struck full price if there is a reduction, and the same price converted for
 * the tokens the store accepts.
 */
function Prices({ data }: { data: ProductPreviewData }) {
  const { format, rates } = useFiat();
  const { data: tokens } = useLoad(data.storeId ? ['preview-store', data.storeId] : null, async () => {
    const { acceptedToken } = readRecord(await Product.getStoreData(data.storeId ?? ''));
    // A store that names no tokens gives undefined and not an empty list, so that the fallback
    // below takes effect.
    return acceptedToken ? normalizeAcceptedTokens(acceptedToken) : undefined;
  });
  // A sale price of 20 with a full price of 25 gives 20 as main and 25 struck. Without a sale
  // price main is 25 and struck is undefined.
  const { main, struck } = pricesOf(data);
  // Until the store's tokens are known, and for a product without a store, the default currency
  // alone counts as accepted.
  const accepted = tokens ?? [defaultCurrency];

  // The tokens offered keep the order of currencyStoreSupport, and an accepted one missing from
  // that list is not offered. The conversion starts from main, so a reduced price is the one
  // converted.
  return (
    <View style={styles.prices}>
      <Typography variant="title" numberOfLines={1} adjustsFontSizeToFit style={styles.price}>
        {format(main, data.currency)}
      </Typography>
      {struck !== undefined && (
        <Typography color="mute" numberOfLines={1} adjustsFontSizeToFit style={[styles.price, styles.struck]}>
          {format(struck, data.currency)}
        </Typography>
      )}
      <DropDownCurrencyConvert
        data={currencyStoreSupport.filter(({ token }) => accepted.includes(token))}
        priceUsdt={toUsd(main, data.currency, rates)}
        container={styles.tokens}
      />
    </View>
  );
}

/** How a product's page will look to buyers. It changes nothing, and going back finds the form as it was. */
export function ViewProductDetails() {
  const insets = useSafeAreaInsets();
  const { sellerMode, preview } = usePack(sellerStrings);
  const common = useStrings();
  const strings = usePack(previewStrings);
  // The product travels whole in the parameters, so unsaved changes to the form can be shown. With
  // viewProduct set, the cart button is left out.
  const { data, viewProduct } = useRouteParams(screens.ViewProductDetails);
  const [showsDetails, setShowsDetails] = useState(false);
  // Read in two places: the section's header shows its state, and the list takes the reviews as
  // rows only while it is true.
  const [showsReviews, setShowsReviews] = useState(false);
  // The store's name is shown, as a link to the store, only when both of these are present.
  const { store, storeId } = data;
  // Looks up the translated label of the stored value. A value that is not among the choices is
  // shown as it stands.
  const condition = conditionChoices(common).find(({ value }) => value === data.condition);

  // An empty list of reviews hides the reviews section altogether. An undefined one keeps it, and
  // opening it then says that there are none yet.
  return (
    <SellerScreen eyebrow={sellerMode} title={preview} onBack={goBack}>
      <FlashList
        data={(showsReviews && data.reviews) || []}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          <View style={styles.review}>
            <ReviewItem review={item} />
          </View>
        )}
        contentContainerStyle={{ paddingBottom: insets.bottom + 32 }}
        ListHeaderComponent={
          <>
            <Gallery gallery={data.gallery} />
            <View style={styles.body}>
              {store && storeId ? (
                <Touchable onPress={() => navigate(screens.classicHair, { storeId })}>
                  <Typography variant="eyebrow" numberOfLines={1}>
                    {store.name}
                  </Typography>
                </Touchable>
              ) : null}
              <Typography role="heading" variant="title" numberOfLines={1}>
                {data.name}
              </Typography>
              <Stars rating={data.rating} />
              <Prices data={data} />
              <PreviewSelectors
                total={data.total}
                variantSize={data.variantSize}
                variantColor={data.variantColor}
              />
              {!viewProduct && <BrandButton title={common.addToCart} />}
              <Typography numberOfLines={1}>{cleanText(data.description)}</Typography>
              <Accordion
                title={strings.productDetails}
                showContent={showsDetails}
                handlePress={() => setShowsDetails(!showsDetails)}
              >
                <Typography
                  numberOfLines={1}
                >{`${strings.CategoryTxt} ${data.category?.name ?? ''}`}</Typography>
                <Typography
                  numberOfLines={1}
                >{`${strings.ConditionTxt} ${condition?.label ?? data.condition}`}</Typography>
              </Accordion>
              {data.reviews?.length !== 0 && (
                <Accordion
                  title={strings.customerReview}
                  showContent={showsReviews}
                  handlePress={() => setShowsReviews(!showsReviews)}
                >
                  <Review reviews={data.reviews} />
                </Accordion>
              )}
            </View>
          </>
        }
      />
    </SellerScreen>
  );
}

/**
 * The hidden overflow clips a photo or video to the slide's round corners, and the automatic start
 * margin pushes the token list to the far end of the price row.
 */
const styles = StyleSheet.create({
  slide: { borderRadius: 18, overflow: 'hidden', backgroundColor: P.surfaceAlt },
  body: { gap: 12, paddingHorizontal: 20, paddingTop: 16 },
  review: { paddingHorizontal: 20, paddingBottom: 10 },
  stars: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 10 },
  price: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  tokens: { flexShrink: 1, marginStart: 'auto' },
});
