/*
 * Shows partner shops' products on the home: a header, a pill per shop, a side-scrolling list of
 * the chosen shop's cards and the commission notice. The partners are loaded for the region's
 * country, and the one chosen decides which products are listed and where the header's link leads.
 * Until there is a partner with products the row draws nothing.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { RowHeader } from '@/market/home/RowHeader';
import { rowStyles } from '@/market/home/rowStyles';
import { ShopPills } from '@/market/home/ShopPills';
import { getRegion } from '@/money/region/regionStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { affiliateCountry, affiliatePartners } from './affiliateApi';
import { AffiliateCard } from './AffiliateCard';
import { affiliateStrings } from './affiliateStrings';
import { openAffiliateStore } from './openAffiliate';

/**
 * Drops shops without products, so that no pill leads to an empty list.
 */
async function fetchStockedPartners() {
  const partners = await affiliatePartners(affiliateCountry(getRegion().country));
  return partners.filter(({ products }) => products.length > 0);
}

export function AffiliateStoresRow() {
  const strings = usePack(affiliateStrings);
  const partners = useLoadWhile(useIsWatched(), fetchStockedPartners) ?? [];
  const [selectedSlug, select] = useState<string>();
  // The slug is stored, not the partner, so the choice is looked up afresh in whatever list is
  // loaded. With nothing chosen yet, or a chosen shop no longer in the list, the first partner
  // stands in; an empty list gives undefined and hides the row.
  const partner = partners.find(({ slug }) => slug === selectedSlug) ?? partners[0];
  if (!partner) return null;

  return (
    <View style={rowStyles.row}>
      <RowHeader
        eyebrow={strings.sectionEyebrow}
        title={strings.sectionTitle}
        link={{ label: strings.seeAll, onPress: () => openAffiliateStore(partner.slug, partner.name) }}
      />
      <ShopPills
        selected={partner.slug}
        onSelect={select}
        pills={partners.map(({ slug, name }) => ({
          key: slug,
          fill: slug === partner.slug ? P.yellow : undefined,
          label: (
            <Typography variant="strong" color={slug === partner.slug ? 'onYellow' : 'mute'}>
              {name}
            </Typography>
          ),
        }))}
      />
      <SideScroller
        key={partner.slug}
        data={partner.products}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <AffiliateCard item={item} />}
      />
      <Typography variant="caption" style={rowStyles.gutter}>
        {strings.disclosure}
      </Typography>
    </View>
  );
}
