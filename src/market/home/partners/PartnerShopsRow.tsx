/*
 * Shows the outside shops as a row of pills with the chosen shop's products in a scroller below.
 * Only the chosen code is kept as state; the shop itself is looked up in the loaded list on each
 * render, so fresh data shows without any syncing.
 */
import { useState } from 'react';

import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { RowHeader } from '@/market/home/RowHeader';
import { rowStyles } from '@/market/home/rowStyles';
import { ShopPills } from '@/market/home/ShopPills';
import { useHomeRow } from '@/market/home/useHomeRow';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { withAlpha } from '@/ui/theme/rgb';

import { partnerBrandOf } from './partnerBrandOf';
import { PartnerLogo } from './PartnerLogo';
import { PartnerProductCard } from './PartnerProductCard';
import { fetchPartnerShops } from './partnerShopsApi';
import { partnerTexts } from './partnerTexts';

/** Only the fill is dimmed, so that the name stays readable. */
const DIMMED = 0.62;

export function PartnerShopsRow() {
  // Both defaults cover the time before there is an answer: `shops` is then empty and the row
  // draws nothing.
  const { shops = [], disclosure } = useHomeRow(fetchPartnerShops) ?? {};
  const [selectedCode, select] = useState<string>();
  // Before any choice, or when a reload no longer holds the chosen code, the first shop is shown.
  // With shops A and B and a stored code C, that is A.
  const shop = shops.find(({ code }) => code === selectedCode) ?? shops[0];
  if (!shop) return null;

  // The scroller is keyed by shop, so a switch mounts a new one that does not keep the scroll
  // position of the last shop.
  return (
    <View style={rowStyles.row}>
      <RowHeader eyebrow={partnerTexts.eyebrow} title={partnerTexts.title(shops.map(({ name }) => name))} />
      <ShopPills
        selected={shop.code}
        onSelect={select}
        pills={shops.map(({ code, name }) => ({
          key: code,
          fill: withAlpha(partnerBrandOf(code).bg, code === shop.code ? 1 : DIMMED),
          label: <PartnerLogo code={code} name={name} height={14} />,
        }))}
      />
      <SideScroller
        key={shop.code}
        data={shop.products}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <PartnerProductCard shop={shop} product={item} />}
      />
      {disclosure ? (
        <Typography variant="caption" style={rowStyles.gutter}>
          {disclosure}
        </Typography>
      ) : null}
    </View>
  );
}
