import { useEffect, useState } from 'react';

import { isVerdict } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { useFound } from '@/lib/useFound';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { WalletTransfers, withoutAt, type TransferRecipient } from '@/money/balance/client/WalletTransfers';
import { errText } from '@/money/balance/walletErrors';
import { formStrings } from '@/ui/screen/formStrings';
import { toast } from '@/ui/toast';

const PAUSE_MS = 300;
const MIN_LENGTH = 2;

export type RecipientChoice = ReturnType<typeof useRecipient>;

export function useRecipient(initialUsername = '') {
  const [query, setQuery] = useState(initialUsername);
  const [recipient, setRecipient] = useState<TransferRecipient | null>(null);
  const [checking, setChecking] = useState(false);
  const [lookup] = useState(createLatest);
  useEffect(() => lookup.cancel, [lookup]);

  const term = withoutAt(query.trim());
  const isSearched = !recipient && term.length >= MIN_LENGTH;
  const search = useFound(isSearched ? term : null, PAUSE_MS, () => WalletTransfers.searchRecipients(term));
  // While the name that they asked for is looked up, a row could be gone again under their finger.
  const suggestions = (!checking && search.error === undefined && search.found) || [];

  /** A lookup that is still under way was for another text, and must not choose anybody. */
  function settle(text: string, chosen: TransferRecipient | null) {
    lookup.cancel();
    setChecking(false);
    setQuery(text);
    setRecipient(chosen);
  }

  const pick = (user: TransferRecipient) => settle(`@${user.username}`, user);

  async function lookUpTerm(silent: boolean) {
    const signal = lookup.begin();
    // Pressing the search button blurs the field first; a spinner now would swallow that press.
    setChecking(!silent);
    try {
      const [user, fitting] = await Promise.all([
        WalletTransfers.recipient(term),
        silent ? WalletTransfers.searchRecipients(term) : [],
      ]);
      if (!signal.aborted && fitting.every(({ id }) => id === user.id)) settle(query, user);
    } catch (error) {
      if (signal.aborted) return;
      setChecking(false);
      if (!silent) toast.show(errText(error));
    }
  }

  /** Silent when the field was only left: the member may be about to tap somebody else whom the text fits. */
  function check({ silent = false } = {}) {
    if (!term || recipient || checking) return;
    const named = suggestions.find(({ username }) => username.toLowerCase() === term.toLowerCase());
    if (suggestions.length === 0 || (silent && search.foundFor !== term)) void lookUpTerm(silent);
    else if (named && (!silent || suggestions.length === 1)) pick(named);
  }

  /** What is sent goes to a name. Its member may have given it up since, and somebody else have taken it. */
  async function isStillSame() {
    if (!recipient) return true;
    try {
      const { id } = await WalletTransfers.recipient(recipient.username);
      if (id === recipient.id) return true;
      // Whoever has the name now is offered instead.
      settle(query, null);
      toast.show(getPack(balanceStrings).walletRecipientErr);
    } catch (error) {
      toast.show(isVerdict(error) ? errText(error) : getPack(formStrings).notSent);
    }
    return false;
  }

  return {
    query,
    recipient,
    suggestions,
    checking,
    hasNoMatch: search.foundFor === term && search.found?.length === 0,
    type: (text: string) => settle(text, null),
    pick,
    check,
    isStillSame,
  };
}
