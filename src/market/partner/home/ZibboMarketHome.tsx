/*
 * Draws the home of the outside shops: the campaign title, cards that scroll sideways, then the
 * rows. The data comes from the caller: null draws nothing, undefined draws two loading frames.
 * The tiles report their presses to one function, which either opens the marketplace's own product
 * page or sets the id for the product sheet kept here. From that sheet the member can open the
 * cart.
 */
import { useState } from 'react';
import { useWindowDimensions } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { ShopifyCartSheet } from '@/market/partner/cart/ShopifyCartSheet';
import { deviceCountry } from '@/market/partner/client/countries';
import { ProductSheet } from '@/market/partner/ProductSheet';
import { cs } from '@/ui/checkout/cs';
import { useSheet } from '@/ui/overlays/useSheet';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Skeleton } from '@/ui/states/Skeleton';
import { GradientText } from '@/ui/text/GradientText';
import { fonts } from '@/ui/theme/fonts';

import { CampaignCard, CARD_HEIGHT } from './CampaignCard';
import { openOwnProduct } from './homeActions';
import { HomeRow } from './HomeRow';
import type { PartnerHome, PartnerHomeItem } from './PartnerHome';
import { partnerHomeStrings } from './partnerHomeStrings';

const MAX_CARD_WIDTH = 320;
/**
 * Less than the whole window, so the edge of the next card shows that there is more to the side.
 */
const CARD_SHARE = 0.78;
/**
 * Both the space between the cards and a part of the snap interval; if the two differed, the cards
 * would drift off their resting place.
 */
const CARD_GAP = 12;

/** The shop window of the outside shops: nothing where there is none, and its frames while it loads. */
export function ZibboMarketHome({ home }: { home: PartnerHome | null | undefined }) {
  const strings = usePack(partnerHomeStrings);
  const { width: windowWidth } = useWindowDimensions();
  const [productId, setProductId] = useState<string>();
  const cart = useSheet();
  // A window of 390 gives 304.2, rounded to 304; one of 412 gives 321.36 and is held at 320.
  const width = Math.round(Math.min(MAX_CARD_WIDTH, windowWidth * CARD_SHARE));

  // The hooks stand above this return, since they must run in the same order on each render while
  // home changes from undefined to a value. The check for null comes first because the next one is
  // true for null as well and would show loading frames for good.
  if (home === null) return null;
  if (!home)
    return (
      <View
        accessible
        role="progressbar"
        accessibilityLabel={strings.zibboHomeLoadingA11y}
        style={[styles.cards, styles.loading]}
      >
        <Skeleton width={width} height={CARD_HEIGHT} radius={16} />
        <Skeleton width={width} height={CARD_HEIGHT} radius={16} />
      </View>
    );

  const { campaign, cards, rows, showDiscount, storeId } = home;
  // A zibbo item leaves for the product page; an explore item stays on the home and opens in the
  // sheet.
  const openItem = (item: PartnerHomeItem) =>
    item.source === 'zibbo' ? openOwnProduct(item) : setProductId(item.id);

  // Cards of 304 snap every 316, their width and one gap. The scroller is left out when there are
  // no cards, for a home may have rows alone. The product sheet takes the device's country, read
  // at each render, and the store from the loaded home.
  return (
    <View style={styles.section}>
      {campaign && (
        <View style={styles.campaign}>
          <GradientText role="heading" numberOfLines={1} style={styles.campaignTitle}>
            {campaign.title}
          </GradientText>
          {campaign.subtitle ? (
            <Text numberOfLines={2} style={cs.mute}>
              {campaign.subtitle}
            </Text>
          ) : null}
        </View>
      )}
      {cards.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          snapToInterval={width + CARD_GAP}
          decelerationRate="fast"
          contentContainerStyle={styles.cards}
        >
          {cards.map((section) => (
            <CampaignCard
              key={section.key}
              section={section}
              width={width}
              showDiscount={showDiscount}
              onItem={openItem}
            />
          ))}
        </ScrollView>
      )}
      {rows.map((section) => (
        <HomeRow key={section.key} section={section} showDiscount={showDiscount} onItem={openItem} />
      ))}
      <ProductSheet
        id={productId}
        country={deviceCountry()}
        storeId={storeId}
        onClose={() => setProductId(undefined)}
        onOpenCart={cart.open}
      />
      <ShopifyCartSheet visible={cart.visible} onClose={cart.close} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12 },
  campaign: { gap: 2, paddingHorizontal: 16 },
  campaignTitle: {
    fontFamily: fonts.Anton,
    fontSize: 26,
    lineHeight: 35,
    textTransform: 'uppercase',
  },
  cards: { gap: CARD_GAP, paddingHorizontal: 16 },
  loading: { flexDirection: 'row', overflow: 'hidden' },
});
