import type { OnchainHistoryEntry } from '@/money/wallet/history/HistoryEntry';

import { createMemberState } from '../kit/state.ts';

/** What the activity lists besides transfers, which come from the ledger. */
export const walletEvents = createMemberState((): OnchainHistoryEntry[] => []);
