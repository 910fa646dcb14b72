/*
 * Shows the season's sale event to a seller, and below it the products that can be entered. One
 * load supplies the event, the products and whether entry is open; the header list element covers
 * waiting, failure, no event and no products, while each product becomes a ProductRow. Rows get
 * the load's reload as their way to report a change, so an entry that was sent or withdrawn comes
 * back through the same data. What is typed in a row lives here in one record, under a key made of
 * the product and its entry.
 */
import { useState } from 'react';

import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { readFailure } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import type { SellerSaleProduct } from '@/market/home/sale/SaleEntry';
import type { SaleEvent } from '@/market/home/sale/SaleEvent';
import { useIsWatched } from '@/navigation/useIsWatched';
import { sb } from '@/seller/kit/sb';
import { SellerLoader } from '@/seller/kit/SellerLoader';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { RefreshControl, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { P } from '@/ui/theme/P';

import { type EntryDraft, ProductRow } from './ProductRow';
import { bfDate } from './saleRules';

const GOLD = '#E7C46A';

/**
 * Stands above the products in every state of the load, so it must do without an event: the texts
 * stay and just the line about the entry window is left out.
 */
function EventCard({ event, isOpen }: { event?: SaleEvent | null; isOpen: boolean }) {
  const text = useBlackFridayStrings();
  const language = useLanguage();
  // Read once when the card mounts and kept over later renders. It is an ISO string because it is
  // compared as text with the event's dates, which sorts by time as long as both are written in
  // the same UTC form.
  const [now] = useState(() => new Date(serverNow()).toISOString());

  // The flag decides before the dates do, so an open event shows its closing date whatever the
  // clock says. Otherwise 2026-11-01 against an opening on 2026-11-10 gives "enrollFrom", and a
  // later moment gives "enrollClosed". A missing opening date becomes an empty string, which no
  // time sorts before, so it also ends at "enrollClosed".
  function entryWindow({ enrollOpensAt = '', enrollClosesAt = '' }: SaleEvent) {
    if (isOpen) return text('enrollUntil', { date: bfDate(enrollClosesAt, language) });
    if (now < enrollOpensAt) return text('enrollFrom', { date: bfDate(enrollOpensAt, language) });
    return text('enrollClosed');
  }

  return (
    <>
      <View style={[sb.card, styles.event]}>
        <Text style={[sb.eyebrow, styles.gold]}>{text('eventEyebrow')}</Text>
        <Text style={[sb.cardTitle, styles.gold]}>{text('eventName')}</Text>
        <Text style={styles.onBlack}>{text('sellerIntro')}</Text>
        {event && <Text style={[styles.onBlack, styles.gold]}>{entryWindow(event)}</Text>}
      </View>
      <Text style={[sb.meta, sb.gutter]}>{text('sellerRule')}</Text>
    </>
  );
}

/** A changed entry is another row, which starts afresh. */
const rowKey = ({ id, entry }: SellerSaleProduct) => `${id}-${entry?.id ?? 0}-${entry?.status ?? ''}`;

/** Where a seller enters products in the season's sale. */
export function BlackFridaySellerScreen() {
  const text = useBlackFridayStrings();
  const view = useLoad(['seller-sale'], BlackFridayApi.seller);
  useOnReturn(useIsWatched(), view.reload);
  // Held by row key, so a draft lasts as long as its entry stays the same. Product 501 without an
  // entry is "501-0-"; once entry 7 is pending it is "501-7-PENDING", under which nothing has been
  // typed yet.
  const [drafts, setDrafts] = useState<Record<string, Partial<EntryDraft>>>({});
  const contentStyle = useClearOfSystemBar(sb.listContent);
  // Before the first answer these stand for no event, no products and closed entry. The checks on
  // view.data below tell that state apart from an answer without an event.
  const { event, products = [], enrollOpen = false } = view.data ?? {};
  // Shown in one of two places: with a retry button while there is no data, or above the products
  // when an event is already on screen.
  const problem = view.error ? text(bfErrorKey(readFailure(view.error).code)) : undefined;

  return (
    <BrandScreen title={text('sellerTitle')} eyebrow={text('sellerEyebrow')} scroll={false} avoidKeyboard>
      <ReadingList
        testID="sale-products"
        data={event ? products : []}
        keyExtractor={rowKey}
        extraData={drafts}
        contentContainerStyle={contentStyle}
        keyboardShouldPersistTaps="handled"
        refreshControl={<RefreshControl refreshing={view.refreshing} onRefresh={() => void view.refresh()} />}
        ListHeaderComponent={
          <>
            <EventCard event={event} isOpen={enrollOpen} />
            {!view.data && !problem && <SellerLoader />}
            {!view.data && problem && (
              <View style={[sb.card, styles.failed]}>
                <Text style={sb.body}>{problem}</Text>
                <BrandButton small title={text('retry')} onPress={() => void view.reload()} />
              </View>
            )}
            {view.data && !event && <Text style={[sb.body, sb.gutter]}>{text('noEvent')}</Text>}
            {event && (
              <View style={sb.gutter}>
                <Text role="heading" style={sb.cardTitle}>
                  {text('productsTitle')}
                </Text>
                {problem && <Text style={styles.alert}>{problem}</Text>}
                {products.length === 0 && <Text style={sb.meta}>{text('noProducts')}</Text>}
              </View>
            )}
          </>
        }
        renderItem={({ item }) =>
          event ? (
            <ProductRow
              key={rowKey(item)}
              product={item}
              event={event}
              isOpen={enrollOpen}
              listedAt={view.askedAt}
              draft={drafts[rowKey(item)]}
              onDraft={(changes) =>
                setDrafts((now) => ({ ...now, [rowKey(item)]: { ...now[rowKey(item)], ...changes } }))
              }
              onChanged={view.reload}
            />
          ) : null
        }
      />
    </BrandScreen>
  );
}

/**
 * In a style array the later one wins, so gold after onBlack changes the colour and keeps the text
 * size and line height.
 */
const styles = StyleSheet.create({
  event: { gap: 8, backgroundColor: P.black },
  gold: { color: GOLD },
  onBlack: { fontSize: 14, lineHeight: 20, color: P.white },
  failed: { gap: 12 },
  alert: { fontSize: 13, color: P.redText },
});
