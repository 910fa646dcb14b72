/*
 * Shows one business at a time: its card on top, its movements below, and pills to change over
 * when there are several. The chosen id selects the business, and that id keys two separate loads,
 * one for the account and one for the paged movements. Retry and an incoming payment reload both,
 * while a return to the screen reloads the account and lets the list catch up. Failures of the
 * first load are told in the header, and a failure to fetch further movements in the footer.
 */
import { type ReactNode, useState } from 'react';

import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { usePagedList } from '@/lib/usePagedList';
import { TxList } from '@/money/bank/account/TxList';
import { BankBusiness, type BankBusinessItem, BUSINESS_PAGE_SIZE } from '@/money/bank/client/BankBusiness';
import { Link } from '@/money/bank/consents/Link';
import { VcvqEurPanel } from '@/money/bank/conversion/VcvqEurPanel';
import { TopBar } from '@/money/bank/frame/TopBar';
import { TrustFooter } from '@/money/bank/frame/TrustFooter';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { Panel } from '@/money/bank/kit/Panel';
import { Pill } from '@/money/bank/kit/Pill';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { useBackButton } from '@/navigation/useBackButton';
import { useIsWatched } from '@/navigation/useIsWatched';
import { toldOnPage, useRefreshControl } from '@/ui/list/useRefreshControl';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';

import { BusinessCard } from './BusinessCard';
import { businessName } from './businessName';
import { openBusinessBank } from './openBusinessBank';

interface Props {
  items: readonly BankBusinessItem[];
  /** vCVQ can be exchanged for euros. They arrive on the first account. */
  vcvqOn: boolean;
  switcher: ReactNode;
  /** The phone's back button leads to the personal account first. */
  onPersonal: () => void;
}

/** One business account at a time, with its movements. */
export function BusinessDashboard({ items, vcvqOn, switcher, onPersonal }: Props) {
  const t = useT();
  useBackButton(onPersonal);
  // Stays undefined until a pill is pressed, which means the first business.
  const [chosen, setChosen] = useState<string>();
  // Kept here rather than in the card, so the balance stays masked when another business is
  // chosen. It starts unmasked on each mount.
  const [hidden, setHidden] = useState(false);
  // Looked up anew on each render, so if the chosen business drops out of the items, the first one
  // takes its place.
  const business = items.find(({ id }) => id === chosen) ?? items[0];
  const id = business?.id ?? '';

  // The id is part of both keys, which keeps the data of one business apart from that of another.
  const load = useLoad(['bank-business', id], () => BankBusiness.account(id));
  // Pages are found by cursor, so the page number goes unused: the id of the last movement
  // received is passed as 'before' for the next request.
  const rows = usePagedList(['bank-business-rows', id], async (_page, { cursor: before }) => {
    const found = await BankBusiness.transactions(id, { before });
    // A full page is taken to mean there may be more. If the size were 20, a page of 20 offers
    // another load and a page of 7 ends the list. When the total is an exact multiple, one
    // further, empty page ends it.
    return { items: found, hasMore: found.length >= BUSINESS_PAGE_SIZE, cursor: found.at(-1)?.id };
  });
  const reload = () => Promise.all([load.reload(), rows.reload()]);
  useOnReturn(useIsWatched(), () => Promise.all([load.reload(), rows.catchUp()]));
  useOnPayment(reload);
  const refreshControl = useRefreshControl(toldOnPage(load), rows.reload);
  // The account's error comes first. A failed further page is left out here because the footer
  // tells it beside the button, and the movements already loaded remain in view.
  const error = load.error ?? (rows.moreFailed ? undefined : rows.error);
  // Either first load keeps the spinner in the header, so the card may already show a balance
  // while movements are on their way.
  const isLoading = load.status === 'loading' || rows.status === 'loading';
  // Must stay below the hooks: React needs them called in the same order on each render, even when
  // the list is empty.
  if (!business) return null;

  // The exchange panel appears only for the first business, as that is where the euros arrive, and
  // only after its account has loaded.
  return (
    <View style={styles.page}>
      <TopBar switcher={switcher} />
      <TxList
        rows={rows.items}
        refreshControl={refreshControl}
        isReady={rows.status === 'ready'}
        header={
          <View style={styles.header}>
            <BusinessCard
              business={business}
              account={load.data}
              hidden={hidden}
              onToggleHidden={() => setHidden(!hidden)}
            />
            {items.length > 1 && (
              <View style={styles.pills}>
                {items.map((item) => (
                  <Pill
                    key={item.id}
                    label={businessName(item)}
                    active={item.id === id}
                    onPress={() => setChosen(item.id)}
                  />
                ))}
              </View>
            )}
            {error !== undefined && (
              <Panel>
                <Text role="alert" style={s.error}>
                  {errText(t, error)}
                </Text>
                <BButton variant="ghost" title={t('bqRetry')} onPress={() => void reload()} />
              </Panel>
            )}
            {isLoading && <ActivityIndicator color={B.mute} />}
            {load.data && vcvqOn && id === items[0]?.id && <VcvqEurPanel key={id} />}
            {rows.status === 'ready' && <SectionTitle>{t('bqRecent')}</SectionTitle>}
          </View>
        }
        footer={
          <View>
            {rows.moreFailed && (
              <Text role="alert" style={[s.error, styles.failed]}>
                {errText(t, rows.error)}
              </Text>
            )}
            {rows.hasMore && (
              <BButton
                variant="ghost"
                title={t('bqLoadMore')}
                loading={rows.loadingMore}
                onPress={() => void rows.loadMore()}
              />
            )}
            <View style={styles.web}>
              <Link label={t('bqBizMoreWeb')} onPress={openBusinessBank} />
            </View>
            <TrustFooter />
          </View>
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: B.bg },
  header: { gap: 12 },
  pills: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  failed: { marginTop: 12, textAlign: 'center' },
  web: { marginTop: 16 },
});
