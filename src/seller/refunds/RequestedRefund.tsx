/*
 * Lists the refund requests a seller has received, by status tab and by a search on the product
 * name. The chosen tab decides which request is sent to the server, while the search only filters
 * the rows already loaded. Order news reloads the list, and pressing a row opens its refund screen
 * with that row as data.
 */
import { useState } from 'react';

import { TabSwitch } from '@/components/status/TabSwitch';
import { Order } from '@/core/api/Order';
import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import { readRows } from '@/lib/read';
import { useGrowingList } from '@/lib/useGrowingList';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { readRefundRequest } from '@/market/refunds/RefundRequest';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { NarrowedList } from '@/seller/kit/NarrowedList';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { SellerSearchBar } from '@/seller/kit/SellerSearchBar';
import { sellerStrings } from '@/seller/kit/sellerStrings';

import { OrderRefundItem } from './OrderRefundItem';
import { refundsStrings } from './refundsStrings';

const TABS = ['All', 'Requested', 'Accepted', 'Rejected'] as const;
const STEP = 50;

type Tab = (typeof TABS)[number];

/**
 * The page stays at 1 and only the limit varies, so a longer list is read again from its start. A
 * tab becomes a server status in capitals, 'Requested' giving 'REQUESTED'; All has its own call
 * without a status.
 */
async function fetchRequests(tab: Tab, limit: number, signal: AbortSignal) {
  const answer =
    tab === 'All'
      ? Order.getRefundedProductsRequested(1, limit, signal)
      : Order.getRefundedProductsByStatusRequested(tab.toUpperCase(), 1, limit, signal);
  return readRows(await answer, readRefundRequest);
}

export function RequestedRefund() {
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(refundsStrings);
  const [tab, setTab] = useState<Tab>('All');
  const [search, setSearch] = useState('');
  const source = useGrowingList(
    ['refund-requests', tab],
    (limit, signal) => fetchRequests(tab, limit, signal),
    { start: STEP, step: STEP },
  );
  useOrderNews(source.reload);
  const fits = matcherFor(search);

  function choose(chosen: Tab) {
    // Pressing the open tab again changes no state, so the reload has to be asked for; another tab
    // changes the key of the list instead.
    if (chosen === tab) void source.reload();
    setTab(chosen);
  }

  return (
    <SellerScreen eyebrow={sellerMode} title={strings.refund} onBack={goBack}>
      <TabSwitch brand tabs={TABS} onPress={choose} styleContainer={sb.tabs} />
      <SellerSearchBar placeholder={strings.sellerFilterOrders} value={search} onChangeText={setSearch} />
      <NarrowedList
        source={source}
        items={source.items.filter(({ productName }) => fits(productName))}
        isNarrowed={search.trim() !== ''}
        emptyIcon="rotate-ccw"
        emptyTitle={strings.Noitems}
        renderItem={({ item }) => (
          <OrderRefundItem item={item} onPressCard={() => navigate(screens.orderRefund, { data: item })} />
        )}
      />
    </SellerScreen>
  );
}
