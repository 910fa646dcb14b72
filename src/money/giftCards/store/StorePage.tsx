/*
 * Lays out the store as one scrolling page: balance, payments still awaited, season panels,
 * products and whatever the caller adds at the end. The data arrives through props, and this
 * component keeps only what belongs to the flash of a season panel. When the route names a season,
 * that panel reports its position after layout, the page scrolls there, and a timer later takes
 * the highlight away.
 */
import { type ComponentRef, type ReactNode, type RefObject, useRef, useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useTimeout } from '@/lib/useTimeout';
import { PendingPayIn } from '@/money/balance/topUp/PendingPayIn';
import type { MyGiftCards } from '@/money/giftCards/GiftCard';
import type { GiftCatalog } from '@/money/giftCards/GiftCatalog';
import { giftStrings } from '@/money/giftCards/giftStrings';
import type { TokenRates } from '@/money/region/TokenRates';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Icon } from '@/ui/icons/Icon';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { BalancePanel } from './BalancePanel';
import { ProductTile } from './ProductTile';
import { SeasonPanel } from './SeasonPanel';
import type { GiftStore } from './useGiftStore';
import type { Asking } from './useOffer';

const FLASH_MS = 2000;
/**
 * Leaves some air above the panel: one placed at 300 is scrolled to 284.
 */
const GAP_ABOVE_PANEL = 16;

interface Props {
  /**
   * Created by the caller and attached to the scroll view here, so both can scroll the page.
   */
  page: RefObject<ComponentRef<typeof FormScrollView> | null>;
  store: GiftStore;
  catalog: GiftCatalog;
  mine: MyGiftCards;
  rates: TokenRates | null;
  asking: Asking;
  children: ReactNode;
}

export function StorePage({ page, store, catalog, mine, rates, asking, children }: Props) {
  const s = usePack(giftStrings);
  const refreshControl = useRefreshControl(store);
  // The route may come without parameters, and then no panel is pointed at. Its value for Black
  // Friday is all lower case, unlike the `season` prop.
  const { focus } = useRouteParams(screens.giftCards) ?? {};
  const [flashes, setFlashes] = useState(false);
  const flash = useTimeout(() => setFlashes(false), FLASH_MS);
  // Layout is reported again whenever the panel moves, for instance when a pending payment above
  // it disappears. Without this mark the page would jump back to the panel each time. A ref is
  // enough, as nothing drawn depends on it.
  const hasShown = useRef(false);
  // A closed store is not an empty one. With `enabled` false the lock notice appears and the tiles
  // are told they are not open, but products and pending payments stay in view.
  const { currency, products, halloween, blackFriday, enabled } = catalog;

  /** Once, when the panel that the caller pointed at has found its place. */
  function showPanel(y: number) {
    if (hasShown.current) return;
    hasShown.current = true;
    page.current?.scrollTo({ y: y - GAP_ABOVE_PANEL, animated: true });
    setFlashes(true);
    // Starts the countdown that puts `flashes` back to false after `FLASH_MS`.
    flash.reset();
  }

  return (
    <FormScrollView ref={page} contentContainerStyle={styles.page} refreshControl={refreshControl}>
      <BalancePanel mine={mine} currency={currency} rates={rates} />
      {mine.pendingPayIns.map((intent) => (
        <PendingPayIn
          key={intent.id}
          intent={intent}
          title={s.payInTitle}
          creditedText={s.payInCredited}
          cancelLabel={s.payInCancel}
          onChanged={store.reload}
        />
      ))}
      <SectionTitle eyebrow={`${s.gcbEyebrow} · ${currency}`} title={s.gcbBuyTitle} />
      {!enabled && (
        <FramedCard style={styles.closed}>
          <Icon name="lock" />
          <Text style={[cs.body, styles.closedText]}>{s.closed}</Text>
        </FramedCard>
      )}
      {halloween && (
        <SeasonPanel
          season="halloween"
          edition={halloween}
          products={products}
          flashes={flashes}
          onPlace={focus === 'halloween' ? showPanel : undefined}
        />
      )}
      {blackFriday && (
        <SeasonPanel
          season="blackFriday"
          edition={blackFriday}
          products={products}
          flashes={flashes}
          onPlace={focus === 'blackfriday' ? showPanel : undefined}
        />
      )}
      <View style={styles.grid}>
        {products.map((product) => (
          <ProductTile key={product.id} product={product} isOpen={enabled} asking={asking} />
        ))}
      </View>
      {catalog.validityMonths !== undefined && (
        <Text style={[cs.mute, styles.validity]}>{fill(s.validity, { n: catalog.validityMonths })}</Text>
      )}
      {children}
    </FormScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 64 },
  closed: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 12 },
  closedText: { flex: 1 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 14 },
  validity: { marginTop: 12 },
});
