/*
 * Lists the buyer's refund requests, filters them by product name and opens the sheets to cancel
 * one, add its return tracking or see its parcel. The growing list from the service is what
 * everything else is derived from; it loads again on order news and when a sheet asks for it.
 * Pressing a card stores its request, which opens the matching sheet. A later load that shows the
 * request has moved on closes the cancel or tracking sheet again.
 */
import { useEffect, useState } from 'react';

import { Order } from '@/core/api/Order';
import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import { readRows, unwrapData } from '@/lib/read';
import { useGrowingList } from '@/lib/useGrowingList';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { canGoBack, goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';

import { CancelRefundSheet } from './CancelRefundSheet';
import { RefundCard } from './RefundCard';
import { readRefundRequest, type RefundRequest } from './RefundRequest';
import { awaitsParcel } from './refundStatus';
import { refundStrings } from './refundStrings';
import { ReturnParcelSheet } from './ReturnParcelSheet';
import { ReturnTrackingSheet } from './ReturnTrackingSheet';
import { useFileRequests } from './useFileRequests';

const STEP = 20;

/**
 * Serves the empty state, and also the back button when there is no screen to go back to.
 */
const openOrders = () => navigate(screens.myOrder);

export function RefundedProducts() {
  const strings = usePack(refundStrings);
  // Each step asks for page 1 with a higher limit, 20, then 40, then 60, so an answer holds the
  // rows already on screen as well as the new ones.
  const source = useGrowingList(
    ['my-refunds'],
    async (limit, signal) =>
      readRows(unwrapData(await Order.getRefundedProducts(1, limit, signal)), readRefundRequest),
    { start: STEP, step: STEP },
  );
  useOrderNews(source.reload);
  const isFile = useFileRequests(source.items);

  const [search, setSearch] = useState('');
  // These keep the request as it was when its card was pressed. They are not updated by a reload,
  // so the checks below look up the current version in the list by id.
  const [cancelling, setCancelling] = useState<RefundRequest>();
  const [returning, setReturning] = useState<RefundRequest>();
  const [parcel, setParcel] = useState<RefundRequest['ShipmentRefund']>();
  const fits = matcherFor(search);
  const { hasMore, loadingMore, moreFailed, loadMore } = source;
  // Without `moreFailed` a failed load would at once be followed by another. Blanks alone do not
  // count as a search.
  const searchesOn = search.trim() !== '' && hasMore && !loadingMore && !moreFailed;
  // The service cannot search, and an older request that is not there yet must not count as none.
  useEffect(() => {
    if (searchesOn) void loadMore();
  }, [searchesOn, loadMore, source.items]);
  const reload = () => void source.reload();
  // A parcel whose answer got lost is found saved by the next load, and the money may come without it.
  const isReturned = source.items.some((request) => request.id === returning?.id && !awaitsParcel(request));

  // The seller may answer while the buyer is asked.
  const isAnswered = source.items.some(
    ({ id, refundStatus }) => id === cancelling?.id && refundStatus !== 'REQUESTED',
  );

  return (
    <View style={cs.screen}>
      <CheckoutHeader
        eyebrow={strings.listEyebrow}
        title={strings.listTitle}
        onBack={canGoBack() ? goBack : openOrders}
      />
      <PagedList
        source={source}
        items={source.items.filter(({ productName }) => fits(productName))}
        header={
          <View style={styles.item}>
            <SearchInput value={search} onChangeText={setSearch} placeholder={strings.search} />
          </View>
        }
        failed={<ErrorState title={strings.loadFailed} message={strings.pullDown} />}
        search={search}
        empty={
          <EmptyState
            icon="rotate-ccw"
            title={strings.empty}
            subtitle={strings.emptyHint}
            action={{ label: strings.myOrders, onPress: openOrders }}
          />
        }
        renderItem={({ item }) => (
          <View style={styles.item}>
            <RefundCard
              request={item}
              isFile={isFile(item.id)}
              onCancel={() => setCancelling(item)}
              onAddTracking={() => setReturning(item)}
              onShowParcel={() => setParcel(item.ShipmentRefund)}
            />
          </View>
        )}
      />
      <CancelRefundSheet
        request={isAnswered ? undefined : cancelling}
        onClose={() => setCancelling(undefined)}
        reload={reload}
      />
      <ReturnTrackingSheet
        request={isReturned ? undefined : returning}
        onClose={() => setReturning(undefined)}
        reload={reload}
      />
      <ReturnParcelSheet parcel={parcel} onClose={() => setParcel(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({ item: { paddingHorizontal: 16, paddingBottom: 14 } });
