/*
 * Shows the transactions with a search field as the list's header. The query lives here, and the
 * rows are filtered again at each render.
 */
import { useState } from 'react';

import { findTransactions } from '@/money/bank/account/findTransactions';
import { TextInputBare } from '@/money/bank/account/TextInputBare';
import { TxList } from '@/money/bank/account/TxList';
import type { BankTransaction } from '@/money/bank/client/BankAccount';

export function TransactionsTab({ rows }: { rows: readonly BankTransaction[] }) {
  const [query, setQuery] = useState('');
  return (
    <TxList
      rows={findTransactions(rows, query)}
      search={query}
      header={<TextInputBare value={query} onChangeText={setQuery} />}
    />
  );
}
