import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import type { AffiliateDeal } from './affiliateApi';
import { affiliateMoney } from './affiliateMoney';
import { affiliateStrings } from './affiliateStrings';
import { openAffiliateProduct } from './openAffiliate';

/** @provisional Without its badges, old price and stock line. `wide` fills a cell of a grid. */
export function AffiliateCard({ item, wide }: { item: AffiliateDeal; wide?: boolean }) {
  const strings = usePack(affiliateStrings);
  return (
    <Touchable
      accessibilityLabel={`${item.title}, ${item.partner.name}`}
      onPress={() => openAffiliateProduct(item.id)}
      style={!wide && styles.card}
    >
      <UIImage source={{ uri: item.imageUrl }} standIn="picture" style={styles.picture} />
      <Typography numberOfLines={2}>{item.title}</Typography>
      <Typography variant="strong">{affiliateMoney(item.price, item.currency)}</Typography>
      <Typography
        variant="caption"
        numberOfLines={1}
      >{`${fill(strings.buyOn, { store: item.partner.name })} ↗`}</Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: 170 },
  picture: { height: 150, marginBottom: 6, borderRadius: 12 },
});
