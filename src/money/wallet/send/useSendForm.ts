/*
 * Holds the whole state of an internal transfer, from the typed text to the answer. On each render
 * the amount is parsed and held against the token's meter and the balance, and only an amount that
 * passes becomes `sendable` and goes into `transfer`. The payment then runs through its callbacks:
 * confirm checks and asks the member, send posts the transfer, and one of the three outcomes
 * updates the balance, the meter or the error. Meters are kept per token, so switching tokens
 * loses none.
 */
import { noop, withTimeout } from 'es-toolkit';
import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { readFailure } from '@/core/http/readFailure';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { cleanAmountInput, parseAmount, toDecimalText } from '@/lib/amount';
import { noteSent } from '@/lib/typedTexts';
import { useOnChange } from '@/lib/useOnChange';
import { useToday } from '@/lib/useToday';
import { useTyped } from '@/lib/useTyped';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
import { isUnclear } from '@/money/wallet/forms/quoteAfterFee';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { toast } from '@/ui/toast';

import { type InternalTransferResult, readMeter, transferInternal, type UserSearchHit } from './transferApi';
import {
  exceededBound,
  getInitialMeter,
  mostSendable,
  type TransferMeter,
  type TransferToken,
} from './transferLimits';
import { useSendBalance } from './useSendBalance';

const TRANSFER_TIMEOUT_MS = 20_000;
const MAY_HAVE_GONE_THROUGH =
  'This is taking longer than expected — check your transaction history before sending again; your transfer may already have gone through.';

export const visibleSendTokens = (): TransferToken[] => (isCryptoRewardsEnabled() ? ['vCVQ', 'rAVUD'] : []);

export type SendForm = ReturnType<typeof useSendForm>;

export function useSendForm() {
  const { ensureFeatureAuth } = useAuthLock();
  const asked = useRouteParams(screens.walletSendInternal)?.token;
  // A token from the route counts only if it is among the visible ones. With crypto rewards
  // switched off the list is empty, so even a request for vCVQ ends at rAVUD.
  const [token, setToken] = useState(() => {
    const tokens = visibleSendTokens();
    return tokens.find((offered) => offered === asked) ?? tokens[0] ?? 'rAVUD';
  });
  const [recipient, setRecipient] = useState<UserSearchHit>();
  const [amountText, setAmountText] = useState('');
  const what = ['send', recipient?.id ?? ''];
  // What did not arrive is there again once its recipient is chosen.
  const [unsentNote, keepNote] = useTyped(what, '');
  // Undefined means untouched. An emptied note is still a typed one, so it does not bring the
  // unsent note back.
  const [typedNote, setTypedNote] = useState<string>();
  const note = typedNote ?? unsentNote;
  // It stays when another recipient is chosen.
  useOnChange(recipient?.id, () => typedNote !== undefined && keepNote(typedNote));
  const [meters, setMeters] = useState<Partial<Record<TransferToken, TransferMeter>>>({});
  const [error, setError] = useState<string>();
  const [success, setSuccess] = useState<InternalTransferResult & { username: string }>();
  // Renamed because two functions share the name: this one lowers the balance, while the imported
  // `noteSent` deals with the typed note.
  const { balance, onRetry, noteSent: noteSpent } = useSendBalance(token);

  // Whoever was told to try again tomorrow may still have the screen open then.
  useOnChange(useToday(), () => {
    // Without an entry, each token starts again from getInitialMeter.
    setMeters({});
    forgetRefusal();
  });
  const meter = meters[token] ?? getInitialMeter(token);
  const most = mostSendable(meter, balance);
  const isAmountUnclear = isUnclear(amountText, most);
  const amount = isAmountUnclear ? undefined : parseAmount(amountText);
  const exceeded = amount && exceededBound(amount, meter, balance);
  // Zero, an amount past a bound and an unclear text all end as undefined here, which keeps
  // `isReady` false and makes confirm stop.
  const sendable = amount?.gt(0) && !exceeded ? amount : undefined;

  useOnCovered(balance === undefined ? undefined : amount?.gt(balance), forgetRefusal);

  function forgetRefusal() {
    // The warning that a transfer may have gone through outlives a new day or a covered balance,
    // since it is what keeps the member from sending twice.
    setError((shown) => (shown === MAY_HAVE_GONE_THROUGH ? shown : undefined));
  }

  function takeMeter(exact: TransferMeter | undefined) {
    // The entry goes under the meter's own token, not the selected one, so a late answer cannot
    // land on another token. Without a meter in the answer, the known one stays.
    if (exact) setMeters((known) => ({ ...known, [exact.token]: exact }));
  }

  const transfer = {
    toUserId: recipient?.id ?? '',
    token,
    amount: toDecimalText(sendable ?? 0),
    note: note.trim(),
  };

  const sending = usePayment({
    what,
    terms: [token, transfer.amount],
    newIdAfter: 'leaving',
    // The checks come before the error is cleared, so a press that leads nowhere leaves the last
    // message standing.
    async confirm() {
      if (!recipient || !sendable || !requireCompleteProfileForService()) return false;
      setError(undefined);
      const isConfirmed = await ensureFeatureAuth(
        `Confirm sending ${transfer.amount} ${token} to @${recipient.username}`,
      );
      if (!isConfirmed) setError(confirmationCancelled('Send'));
      return isConfirmed;
    },
    send(requestId) {
      // The noop handles a rejection on this side branch only; the same failure still reaches the
      // payment through the promise returned below.
      const sent = transferInternal({ ...transfer, requestId });
      // Also when the answer comes after the member was told that it takes long.
      sent.then(() => noteSent(what, false), noop);
      // The timeout ends the waiting, not the request: after 20 seconds the transfer may still
      // succeed, which is why the message for an unknown outcome sends the member to the history
      // first.
      return withTimeout(() => sent, TRANSFER_TIMEOUT_MS);
    },
    onDone(result) {
      const username = recipient?.username ?? '';
      if (sendable) noteSpent(sendable);
      takeMeter(result.meter);
      setSuccess({ ...result, username });
      toast.show(`✅ Sent ${result.amount} ${result.token} to @${username}`, toast.LONG);
    },
    onRefused(failure) {
      // A refusal can carry newer limits than those on screen, so they are taken over before the
      // error is shown.
      takeMeter(readMeter(token, readFailure(failure).body.data));
      setError(friendlyWalletError(failure, { token, flow: 'send' }));
    },
    onUnknown: () => setError(MAY_HAVE_GONE_THROUGH),
  });

  function setNote(text: string) {
    setTypedNote(text);
    keepNote(text);
  }

  // Clearing the typed note together with the recipient means the change of recipient finds
  // nothing to keep. The token and the meters stay as they are.
  function startOver() {
    setRecipient(undefined);
    setAmountText('');
    setTypedNote(undefined);
    setSuccess(undefined);
  }

  // A text with a digit but no amount is unreadable, and that includes an unclear one, whose
  // amount is undefined as well. A text without digits is not reported.
  return {
    token,
    setToken,
    recipient,
    setRecipient,
    amountText,
    note,
    setNote,
    balance,
    onRetry,
    meter,
    exceeded,
    error,
    success,
    startOver,
    isAmountUnclear,
    isAmountUnreadable: !amount && /\d/.test(amountText),
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    fillMax: () => setAmountText(toDecimalText(most)),
    isReady: Boolean(recipient && sendable),
    sending,
    onSubmit: sending.pay,
  };
}
