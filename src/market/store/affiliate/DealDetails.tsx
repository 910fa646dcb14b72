/*
 * Draws everything known about a partner's deal, from the picture and discount badge down to the
 * description. Optional parts are left out when their value is missing, and all amounts on the
 * page are written in the deal's own currency.
 */
import { dotted } from '@/core/format/dotted';
import { writeDate } from '@/core/format/intl';
import { affiliateMoney } from '@/core/format/money/shopPrices';
import { useLanguage } from '@/i18n/appLanguage';
import { DATE_LOCALES } from '@/i18n/DATE_LOCALES';
import { fill } from '@/i18n/fill';
import type { Language } from '@/i18n/languages';
import { usePack } from '@/i18n/usePack';
import type { AffiliateDeal } from '@/market/home/affiliate/affiliateApi';
import { affiliateStrings } from '@/market/home/affiliate/affiliateStrings';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Gives undefined for a missing or unreadable time, so that the caller can leave the date out.
 */
function dateText(time: string | undefined, language: Language): string | undefined {
  // A missing time becomes NaN and so an invalid date, which lets one check catch both cases. It
  // has to come before the formatting, because `Intl` throws a RangeError on an invalid date.
  const date = new Date(time ?? Number.NaN);
  return Number.isNaN(date.getTime())
    ? undefined
    : writeDate(date, DATE_LOCALES[language], { dateStyle: 'medium' });
}

export function DealDetails({ deal }: { deal: AffiliateDeal }) {
  const strings = usePack(affiliateStrings);
  // Without a date, `dotted` receives undefined as its first part, followed by the price note.
  const date = dateText(deal.priceUpdatedAt, useLanguage());
  // The delivery cost has three cases: undefined writes no line, 0 writes the free delivery text,
  // and 4.5 writes the price. A plain truth test would mix up the first two. An `oldPrice` of 0
  // counts as none, so no struck price appears.
  const { currency, deliveryCost, inStock } = deal;

  return (
    <View style={styles.page}>
      <View style={styles.frame}>
        <UIImage
          source={{ uri: deal.imageUrl }}
          contentFit="contain"
          standIn="picture"
          style={styles.picture}
        />
        {deal.discountPercent > 0 && (
          <View style={styles.discount}>
            <Typography
              variant="strong"
              color="onRed"
              style={styles.percent}
            >{`-${deal.discountPercent}%`}</Typography>
          </View>
        )}
      </View>
      <Typography variant="eyebrow" color="accent">
        {strings.partnerBadge}
      </Typography>
      <Typography role="heading" variant="heading">
        {deal.title}
      </Typography>
      {deal.brand && <Typography color="mute">{deal.brand}</Typography>}
      <View style={styles.prices}>
        <Typography variant="display">{affiliateMoney(deal.price, currency)}</Typography>
        {deal.oldPrice ? (
          <Typography color="mute" style={styles.struck}>
            {affiliateMoney(deal.oldPrice, currency)}
          </Typography>
        ) : null}
      </View>
      <Typography variant="strong" color={inStock ? 'success' : 'redText'}>
        {inStock ? strings.inStock : strings.outOfStock}
      </Typography>
      {deliveryCost !== undefined && (
        <Typography>
          {deliveryCost > 0
            ? fill(strings.delivery, { price: affiliateMoney(deliveryCost, currency) })
            : strings.freeDelivery}
        </Typography>
      )}
      <Typography>{fill(strings.soldBy, { store: deal.partner.name })}</Typography>
      <Typography variant="caption">
        {dotted(date && fill(strings.priceUpdated, { date }), strings.priceNote)}
      </Typography>
      {deal.description && (
        <>
          <Typography role="heading" variant="title" style={styles.section}>
            {strings.description}
          </Typography>
          <Typography>{deal.description}</Typography>
        </>
      )}
    </View>
  );
}

/**
 * `frame` is square and clips the picture to its rounded corners; the discount badge is placed
 * absolutely within it. `end` puts the badge on the left in right-to-left layouts, while `percent`
 * keeps its text left-to-right, so that 15 reads as "-15%" with the minus in front there too.
 */
const styles = StyleSheet.create({
  page: { gap: 4 },
  frame: {
    aspectRatio: 1,
    marginBottom: 12,
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  picture: { width: '100%', height: '100%' },
  discount: {
    position: 'absolute',
    top: 12,
    end: 12,
    paddingHorizontal: 10,
    paddingVertical: 3,
    borderRadius: 8,
    backgroundColor: P.red,
  },
  percent: { writingDirection: 'ltr' },
  prices: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  struck: { textDecorationLine: 'line-through' },
  section: { marginTop: 16 },
});
