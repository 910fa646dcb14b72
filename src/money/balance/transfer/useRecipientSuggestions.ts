/*
 * Searches for members once the typed term has rested for a moment, and returns the users together
 * with the term they were found for.
 */
import { useEffect, useState } from 'react';

import { WalletTransfers, type TransferRecipient } from '@/money/balance/client/WalletTransfers';

const SEARCH_DELAY_MS = 300;
const MIN_TERM_LENGTH = 2;
const NOTHING = { searched: '', users: [] };

/** The last suggestions stay while the member types on. `searched` is the term that they answer. */
export function useRecipientSuggestions(term: string) {
  const [found, setFound] = useState<{ searched: string; users: TransferRecipient[] }>(NOTHING);
  const isSearchable = term.length >= MIN_TERM_LENGTH;
  // Comparing with the shared NOTHING object stops this after one extra render; a fresh empty
  // object would set state on every render.
  if (!isSearchable && found !== NOTHING) setFound(NOTHING);

  useEffect(() => {
    if (!isSearchable) return undefined;
    // Clearing the timer stops only a search that has not begun. This flag drops the answer of one
    // already under way.
    let isCurrent = true;
    const timer = setTimeout(async () => {
      const users = await WalletTransfers.searchRecipients(term).catch(() => null);
      if (isCurrent) setFound(users ? { searched: term, users } : NOTHING);
    }, SEARCH_DELAY_MS);

    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [term, isSearchable]);

  return found;
}
