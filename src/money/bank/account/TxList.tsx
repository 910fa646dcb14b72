import type { ReactElement } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useToday } from '@/lib/useToday';
import { useBarClearance } from '@/money/bank/bar/useBarClearance';
import type { BankTransaction } from '@/money/bank/client/BankAccount';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { byDay, type TxItem } from './byDay';
import { TxRow } from './TxRow';

interface Props {
  rows: readonly BankTransaction[];
  /** What the rows were searched for. */
  search?: string;
  /** The rest of the page, which scrolls with the rows. */
  header?: ReactElement | null;
  footer?: ReactElement | null;
  refreshControl?: FlashListProps<TxItem>['refreshControl'];
  /** Off while nobody knows yet whether there are any. */
  isReady?: boolean;
}

/** The movements by day. However many there are, only those in view are drawn. */
export function TxList({ rows, search, header, footer, refreshControl, isReady = true }: Props) {
  const t = useT();
  const today = useToday();
  const paddingBottom = useBarClearance();
  return (
    <FlashList
      data={byDay(rows, today, t)}
      keyExtractor={({ r }) => r.id}
      renderItem={({ item }) => <TxListItem {...item} />}
      getItemType={({ first, last }) => `${first} ${last}`}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={header}
      ListFooterComponent={footer}
      ListEmptyComponent={isReady ? <NoTransactions search={search} /> : null}
      refreshControl={refreshControl}
      contentContainerStyle={{ padding: 16, paddingBottom }}
    />
  );
}

/** A few movements, inside a page that scrolls by itself. */
export function TxRows({ rows }: Pick<Props, 'rows'>) {
  const t = useT();
  const today = useToday();
  if (rows.length === 0) return <NoTransactions />;
  return byDay(rows, today, t).map((item) => <TxListItem key={item.r.id} {...item} />);
}

const TxListItem = ({ heading, ...row }: TxItem) => (
  <View>
    {heading && <SectionTitle>{heading}</SectionTitle>}
    <TxRow {...row} />
  </View>
);

function NoTransactions({ search = '' }: Pick<Props, 'search'>) {
  const { noResults } = useStrings();
  const t = useT();
  return (
    <Panel style={styles.empty}>
      <Text style={[s.small, styles.centred]}>{search.trim() ? noResults : t('bqNoTx')}</Text>
    </Panel>
  );
}

const styles = StyleSheet.create({
  empty: { marginTop: 16 },
  centred: { textAlign: 'center' },
});
