/*
 * Shows one connection as a single scrolling list: the card and the tabs form its header, and the
 * rows of the chosen tab its items. `useConnection` supplies the data and the actions,
 * `useCategoryMatches` the category choices that are not saved yet. The two meet in the save
 * button, which hands the second hook's map builder to the first. Loading, failures and empty tabs
 * are drawn inside the list, so pulling down to refresh works in those states too.
 */
import { type ReactElement, useState } from 'react';

import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { errorText } from '@/seller/connectors/connectorStatus';
import { useShopConnectorsStrings } from '@/seller/connectors/shopConnectorsText';
import { sb } from '@/seller/kit/sb';
import { SellerLoader } from '@/seller/kit/SellerLoader';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { TabStrip } from '@/ui/list/TabStrip';
import { RefreshControl, StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { ConnectionCard } from './ConnectionCard';
import { CategoryRow, LogRow, ProductErrorRow, SiteOrderRow } from './DetailRows';
import { useCategoryMatches } from './useCategoryMatches';
import { useConnection } from './useConnection';

/**
 * The keys double as fields of the detail and as stems of text keys: "logs" leads to "logsTitle"
 * and "logsEmpty". A new section needs both texts and an entry in `rows`.
 */
const SECTIONS = ['logs', 'orders', 'productErrors', 'categories'] as const;

/**
 * A common shape for entries of different types, so that one list can show any section.
 */
interface Row {
  id: string;
  /**
   * Called when the list renders the item, so building the rows creates no elements yet.
   */
  draw: () => ReactElement;
}

/** One connection of a store: its state, what it has done, and where its products go. */
export function ShopConnectorDetailScreen() {
  const { t } = useShopConnectorsStrings();
  const { connectionId } = useRouteParams(screens.shopConnectorDetail);
  // `actions` keeps what is left, namely `steps`, `sync`, `togglePause` and `disconnect`, which
  // are the props the card takes besides the connection.
  const { detail, saveCategories, ...actions } = useConnection(connectionId);
  const { data, error, status, reload } = detail;
  const [section, setSection] = useState<(typeof SECTIONS)[number]>('logs');
  // Tells the hook whether its tab is open, as our own categories are needed there only.
  const matching = useCategoryMatches(section === 'categories');
  const contentStyle = useClearOfSystemBar(sb.listContent);
  const { busy, step } = actions.steps;

  // Functions rather than arrays, so that only the chosen section is mapped on a render. Each
  // gives undefined until the data has arrived.
  const rows: Record<typeof section, () => Row[] | undefined> = {
    logs: () => data?.logs.map((log) => ({ id: log.id, draw: () => <LogRow log={log} /> })),
    orders: () => data?.orders.map((order) => ({ id: order.id, draw: () => <SiteOrderRow order={order} /> })),
    productErrors: () =>
      data?.productErrors.map((problem) => ({
        id: problem.id,
        draw: () => <ProductErrorRow error={problem} />,
      })),
    // The name serves as id because choices are kept and sent under the category's name.
    categories: () =>
      data?.categories.map((category) => ({
        id: category.name,
        draw: () => (
          <CategoryRow
            category={category}
            chosenId={matching.matchOf(category)}
            choices={matching.choices}
            disabled={busy}
            onChoose={(id) => matching.choose(category.name, id)}
          />
        ),
      })),
  };

  // Used for both loads, the connection's and that of our categories, each with its own retry.
  const failure = (cause: unknown, retry: () => Promise<void>) => (
    <View style={[sb.gutter, styles.failure]}>
      <Notice tone="danger" message={errorText(t, cause)} />
      <BrandButton small title={t('retry')} onPress={() => void retry()} />
    </View>
  );

  // The save button depends on changes, not on the tab, so it stays in view when the seller looks
  // at another section with choices unsaved. It passes `mapOf` uncalled, to be run on freshly read
  // categories, and `forget` to be run after saving. Item keys carry the section, since a log and
  // an order may both have id 1: "logs-1" and "orders-1" stay apart. The empty text waits for
  // data, so it doesn't show during the first load.
  return (
    <BrandScreen
      title={t('detailTitle')}
      eyebrow={t('eyebrow')}
      scroll={false}
      footer={
        matching.isChanged && (
          <BrandButton
            title={t('save')}
            loading={step === 'save'}
            disabled={busy}
            onPress={() => saveCategories(matching.mapOf, matching.forget)}
          />
        )
      }
    >
      <ReadingList
        data={rows[section]() ?? []}
        keyExtractor={({ id }) => `${section}-${id}`}
        renderItem={({ item }) => item.draw()}
        contentContainerStyle={contentStyle}
        refreshControl={
          <RefreshControl refreshing={detail.refreshing} onRefresh={() => void detail.refresh()} />
        }
        ListHeaderComponent={
          <>
            {status === 'loading' && <SellerLoader />}
            {error ? failure(error, reload) : null}
            {data && (
              <>
                <ConnectionCard connection={data.connection} {...actions} />
                <TabStrip
                  tabs={SECTIONS.map((key) => ({ key, label: t(`${key}Title`) }))}
                  selected={section}
                  onSelect={setSection}
                />
              </>
            )}
            {section === 'categories' && <Text style={[sb.meta, styles.hint]}>{t('categoriesHint')}</Text>}
            {matching.ours.error ? failure(matching.ours.error, matching.ours.reload) : null}
          </>
        }
        ListEmptyComponent={data && <Text style={[sb.meta, styles.hint]}>{t(`${section}Empty`)}</Text>}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  failure: { gap: 10 },
  hint: { marginHorizontal: 20, marginTop: 14 },
});
