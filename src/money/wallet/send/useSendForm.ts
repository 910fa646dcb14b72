import type Big from 'big.js';
import { TimeoutError, withTimeout } from 'es-toolkit';
import { useState } from 'react';

import { useAuthLock } from '@/accounts/lock/useAuthLock';
import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { readFailure } from '@/core/http/readFailure';
import { useRequestId } from '@/core/useRequestId';
import { cleanAmountInput, parseAmount, toDecimalText } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { confirmationCancelled } from '@/money/wallet/forms/confirmationCancelled';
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
const TOOK_TOO_LONG =
  'This is taking longer than expected — check your transaction history before sending again; your transfer may already have gone through.';

export const visibleSendTokens = (): TransferToken[] => (isCryptoRewardsEnabled() ? ['vCVQ', 'rAVUD'] : []);

export type SendForm = ReturnType<typeof useSendForm>;

export function useSendForm() {
  const { ensureFeatureAuth } = useAuthLock();
  const withRequestId = useRequestId();
  const [token, setToken] = useState(visibleSendTokens()[0] ?? 'rAVUD');
  const [recipient, setRecipient] = useState<UserSearchHit>();
  const [amountText, setAmountText] = useState('');
  const [note, setNote] = useState('');
  const [meters, setMeters] = useState<Partial<Record<TransferToken, TransferMeter>>>({});
  const [error, setError] = useState<string>();
  const [success, setSuccess] = useState<InternalTransferResult & { username: string }>();
  const { balance, noteSent } = useSendBalance(token);

  const meter = meters[token] ?? getInitialMeter(token);
  const amount = parseAmount(amountText);
  const exceeded = amount && exceededBound(amount, meter, balance);
  const sendable = amount?.gt(0) && !exceeded ? amount : undefined;

  function takeMeter(exact: TransferMeter | undefined) {
    if (exact) setMeters((known) => ({ ...known, [exact.token]: exact }));
  }

  async function send({ id, username }: UserSearchHit, sum: Big) {
    const transfer = { toUserId: id, token, amount: toDecimalText(sum), note: note.trim() };
    setError(undefined);
    if (!(await ensureFeatureAuth(`Confirm sending ${transfer.amount} ${token} to @${username}`)))
      return setError(confirmationCancelled('Send'));

    const result = await withRequestId(
      (requestId) => withTimeout(() => transferInternal({ ...transfer, requestId }), TRANSFER_TIMEOUT_MS),
      [id, token, transfer.amount].join(':'),
    );
    noteSent(sum);
    takeMeter(result.meter);
    setSuccess({ ...result, username });
    toast.show(`✅ Sent ${result.amount} ${result.token} to @${username}`, toast.LONG);
  }

  function showFailure(failure: unknown) {
    takeMeter(readMeter(token, readFailure(failure).body.data));
    setError(
      failure instanceof TimeoutError ? TOOK_TOO_LONG : friendlyWalletError(failure, { token, flow: 'send' }),
    );
  }

  const { submit, busy } = useSubmit(async () => {
    if (recipient && sendable && requireCompleteProfileForService()) await send(recipient, sendable);
  }, showFailure);

  function startOver() {
    setRecipient(undefined);
    setAmountText('');
    setNote('');
    setSuccess(undefined);
  }

  return {
    token,
    setToken,
    recipient,
    setRecipient,
    amountText,
    note,
    setNote,
    balance,
    meter,
    exceeded,
    error,
    success,
    startOver,
    isAmountUnreadable: !amount && /\d/.test(amountText),
    typeAmount: (typed: string) => setAmountText(cleanAmountInput(typed)),
    fillMax: () => setAmountText(toDecimalText(mostSendable(meter, balance))),
    isReady: Boolean(recipient && sendable),
    submitting: busy,
    onSubmit: submit,
  };
}
