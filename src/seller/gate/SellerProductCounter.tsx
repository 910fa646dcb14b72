/*
 * Shows the seller either the date by which an account is needed or the product count against the
 * limit. The gate is loaded here, then reloaded on return to the screen and when the local tallies
 * of added and gone products shift against each other. Without an enabled gate, or with neither
 * date nor limit, it renders nothing.
 */
import { useLanguage, useLocale } from '@/i18n/appLanguage';
import { localDate } from '@/i18n/localDate';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { productChanges } from '@/seller/products/productChanges';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { fetchSellerGate } from './fetchSellerGate';
import { sgText } from './sgText';

const isGone = (change?: { fields: { isGone?: boolean } }) => change?.fields.isGone === true;

/** How many products the member may still list, or until when without an account. */
export function SellerProductCounter() {
  const lang = useLanguage();
  const locale = useLocale();
  const { data: gate, reload } = useLoad(['seller-gate'], fetchSellerGate);
  useOnReturn(useIsWatched(), reload);
  const added = useStore(productChanges.added, ({ length }) => length);
  const gone = useStore(productChanges.records, (all) => Object.values(all).filter(isGone).length);
  // Only the difference counts: 3 added and 1 gone give 2, and one more added makes it 3 and
  // reloads.
  useOnChange(added - gone, reload);
  if (!gate?.enabled) return null;

  const { graceUntil, productLimit: n, productCount } = gate;
  if (!graceUntil && n === undefined) return null;
  // Reaching the limit is already full. The count shown is capped, so 7 products under a limit of
  // 5 read as 5 of 5, in red.
  const isFull = n !== undefined && productCount >= n;
  return (
    <Text style={[styles.notice, isFull && styles.full]}>
      {graceUntil
        ? sgText(lang, 'grace', { d: localDate(graceUntil, locale).format('LL') })
        : sgText(lang, 'counter', { c: Math.min(productCount, n ?? 0), n: n ?? 0 })}
    </Text>
  );
}

const styles = StyleSheet.create({
  notice: {
    marginHorizontal: 16,
    marginTop: 8,
    marginBottom: 4,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: P.line,
    borderRadius: 12,
    fontFamily: fonts.PoppinsSemiBold,
    fontSize: 13,
    color: P.ink,
  },
  full: { borderColor: P.danger, color: P.danger },
});
