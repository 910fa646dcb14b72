import { memoize, noop } from 'es-toolkit';
import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { isRefusal } from '@/core/http/readFailure';
import { usePayment } from '@/core/payment/usePayment';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { useTyped } from '@/lib/useTyped';
import { Bank } from '@/money/bank/client/Bank';
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';
import type { TransferScheme } from '@/money/bank/client/BankStatus';
import type { BankTransferQuote, TransferBody } from '@/money/bank/client/BankTransfer';
import { bankTransfers, SENT_BEFORE } from '@/money/bank/client/bankTransfers';
import { errText } from '@/money/bank/kit/errText';
import { compactIban } from '@/money/bank/kit/iban';
import { type BankKey, useT } from '@/money/bank/kit/useT';

import { bodyOf, NO_TEXTS, type TransferDraft } from './transferRules';

/** What the member is asked to confirm. Without a quote, the bank works out the fee as it sends. */
interface Agreement {
  body: TransferBody;
  quote?: BankTransferQuote;
  isQuoting: boolean;
}

const WHAT = ['bank-transfer'];

const SENT: Partial<Record<string, BankKey>> = { pending: 'bqSentQueued', sandbox: 'bqSentRecorded' };

/** A transfer as it is written, priced and sent. It lives with the bank's screen, so that a look at another tab or account loses nothing. */
export function useTransfer(schemes: readonly TransferScheme[]) {
  const t = useT();
  const [texts, setTexts] = useTyped(WHAT, NO_TEXTS);
  /** Of what was sent, or came back, the reference belongs to its payee. */
  const [isOwnReference, setIsOwnReference] = useState(false);
  /** The member has chosen the scheme for the next transfer. Otherwise it belongs to its payee. */
  const [isOwnScheme, setIsOwnScheme] = useState(false);
  // It does not come back with the rest: one that got no answer may have gone through.
  const [amount, setAmount] = useState('');
  const draft = { ...texts, amount };
  const [agreed, setAgreed] = useState<Agreement>();
  const [result, setResult] = useState<{ ok: boolean; text: string }>();
  const [makeFor] = useState(() => memoize((_payee: string) => bankTransfers.begin()));
  /** How often it was learnt of an earlier try what became of it. The next one is another, also for the same amount. */
  const [learnt, setLearnt] = useState<Partial<Record<string, number>>>({});
  const body = agreed?.body ?? bodyOf(draft);
  const payee = compactIban(body.iban);

  const startAnew = () => setLearnt((now) => ({ ...now, [payee]: (now[payee] ?? 0) + 1 }));

  function complete(text: string) {
    setResult({ ok: true, text });
    setAgreed(undefined);
    setAmount('');
    setTexts((now) => ({ ...now, reference: '' }));
  }

  const payment = usePayment({
    what: WHAT,
    terms: [payee, body.amount, learnt[payee]],
    newIdAfter: 'leaving',
    async send(requestId) {
      // It shows here also when the member has looked at another tab meanwhile.
      try {
        const sent = await makeFor(payee)({ ...body, requestId });
        const status = typeof sent === 'string' ? sent : sent.status;
        if (status === SENT_BEFORE || status === 'rejected') startAnew();
        if (status === SENT_BEFORE) return complete(new AlreadyMadeError().message);
        // One that was looked for may have been refused since.
        if (status === 'rejected') throw new CodedError(t('bqTxRejected'));
        return complete(t(SENT[status] ?? 'bqSent'));
      } catch (error) {
        if (isRefusal(error)) setResult({ ok: false, text: errText(t, error) });
        throw error;
      }
    },
    onDone: noop,
  });
  const { pay, busy } = payment;

  /** What was priced is what is sent, so a change takes the confirmation back. */
  function change({ amount: typedAmount, ...fields }: Partial<TransferDraft>) {
    if (busy) return;
    if (typedAmount !== undefined) setAmount(typedAmount);
    if (fields.reference !== undefined) setIsOwnReference(true);
    if (fields.scheme) setIsOwnScheme(true);
    setTexts((now) => ({ ...now, ...fields }));
    setAgreed(undefined);
  }

  function fillIn({ name, ibanFormatted: iban, bic = '' }: BankBeneficiary) {
    // The last payee's BIC goes, and with it the scheme that came of it.
    const without = draft.bic ? 'SEPA' : draft.scheme;
    const scheme = bic && schemes.includes('SWIFT') ? 'SWIFT' : without;
    const isForOther = !isOwnReference && compactIban(iban) !== compactIban(draft.iban);
    change({ name, iban, bic, scheme, ...(isForOther && { reference: '' }) });
    setIsOwnScheme(false);
  }

  async function check() {
    const asked = bodyOf(draft);
    setAgreed({ body: asked, isQuoting: true });
    // The bank may send what it could not price.
    const quote = await Bank.quoteTransfer(asked).catch(() => undefined);
    setAgreed((now) => (now?.body === asked ? { body: asked, quote, isQuoting: false } : now));
  }

  function send() {
    setResult(undefined);
    setIsOwnReference(false);
    setIsOwnScheme(false);
    pay();
  }

  return {
    draft,
    isOwnScheme,
    agreed,
    result,
    /** For the form, wherever it stands. */
    sending: payment,
    busy,
    change,
    fillIn,
    check: () => void check(),
    edit: () => setAgreed(undefined),
    send,
  };
}

export type TransferState = ReturnType<typeof useTransfer>;
