/*
 * Shows the member's bank orders under their headings, with refreshing, cancelling and a sheet for
 * the details of one order. useBankOrders loads and cancels, groupOrders flattens the answer into
 * rows, and renderRow draws each row by its type. Opening an order stores it together with the
 * receiving account in opened, which feeds the sheet until it is closed. That state is apart from
 * the list, so a reload does not change what it holds.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { giftTransfers } from '@/money/giftCards/GiftCards';
import type { BankOrderResult } from '@/money/payments/bank/BankOrder';
import { BankOrderSheet } from '@/money/payments/bank/BankOrderSheet';
import { bankStrings } from '@/money/payments/bank/bankStrings';
import { bankTransfers } from '@/money/payments/bank/bankTransfers';
import { creditText } from '@/money/payments/bank/orderKinds';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { FlashList } from '@/platform/FlashList';
import { TextButton } from '@/ui/buttons/TextButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';

import { BankOrderRow } from './BankOrderRow';
import { groupOrders, type OrderListRow } from './groupOrders';
import { useBankOrders } from './useBankOrders';

export function BankOrdersScreen() {
  const s = usePack(bankStrings);
  const insets = useSafeAreaInsets();
  const { fromWallet } = useRouteParams(screens.bankOrders);
  const { list, cancellingId, cancel } = useBankOrders();
  const [opened, setOpened] = useState<BankOrderResult | null>(null);
  const refreshControl = useRefreshControl(list);
  // Undefined until there is data, and possibly missing from the answer too. The rows then get no
  // onOpen, because a BankOrderResult needs both the order and the account.
  const bank = list.data?.bank;

  /** They may pay it now, so the same again is another order. */
  function open(result: BankOrderResult) {
    // Both makers are told, since the row's kind is not looked at to find out which of them the
    // order belongs to. The notes are not awaited, so the sheet opens without delay.
    for (const maker of [bankTransfers, giftTransfers]) void maker.noteSeen([result.order.id]);
    setOpened(result);
  }

  function renderRow({ item }: { item: OrderListRow }) {
    // Headings are the only strings among the rows, and each is itself a key of the texts. Below
    // this line item can only be an order.
    if (typeof item === 'string') return <SectionTitle title={s[item]} />;
    return (
      <BankOrderRow
        order={item}
        cancelling={item.id === cancellingId}
        onOpen={bank ? () => open({ order: item, bank }) : undefined}
        onCancel={() => void cancel(item.id)}
      />
    );
  }

  // A failed load still draws the list, so orders present in list.data stay visible; the retry
  // link appears only when there are none. With no orders, "failed" gives btoErrUnreachable, which
  // reloads on a press, and any other status past loading gives btoEmpty. BrandScreen's own
  // scrolling is off because FlashList scrolls. Order ids and heading keys serve as row keys, and
  // groupOrders adds each heading at most once.
  return (
    <BrandScreen
      eyebrow="Corvanta Pay"
      title={s.btoMyTransfers}
      scroll={false}
      onBack={fromWallet ? () => navigate(screens.corvantaPayHome) : undefined}
    >
      {list.status === 'loading' ? (
        <LoadingState />
      ) : (
        <FlashList
          data={groupOrders(list.data?.orders ?? [])}
          renderItem={renderRow}
          keyExtractor={(row) => (typeof row === 'string' ? row : row.id)}
          getItemType={(row) => typeof row}
          contentContainerStyle={{ padding: 16, paddingBottom: insets.bottom + 24 }}
          refreshControl={refreshControl}
          ListHeaderComponent={<Notice message={`${creditText('vcvq', s)}\n${creditText('zibbo', s)}`} />}
          ListEmptyComponent={
            list.status === 'failed' ? (
              <TextButton
                underlined
                title={s.btoErrUnreachable}
                onPress={() => void list.reload()}
                style={styles.retry}
              />
            ) : (
              <EmptyState icon="credit-card" title={s.btoEmpty} />
            )
          }
        />
      )}
      <BankOrderSheet result={opened} onClose={() => setOpened(null)} />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({ retry: { marginTop: 24 } });
