import { memoize, noop } from 'es-toolkit';
import { useState } from 'react';

import { CodedError } from '@/core/http/CodedError';
import { isRefusal } from '@/core/http/readFailure';
import { costsNoMore } from '@/core/payment/costsNoMore';
import { useOnCovered } from '@/core/payment/useOnCovered';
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

import { bodyOf, NOTHING_WRITTEN, textsOf, type TransferDraft, type WrittenTransfer } from './transferRules';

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
  const [written, setWritten] = useTyped(WHAT, NOTHING_WRITTEN);
  /** It was typed since the last transfer was sent, so it is meant for the next, whoever gets that. */
  const [isNewReference, setIsNewReference] = useState(false);
  // It does not come back with the rest: one that got no answer may have gone through.
  const [amount, setAmount] = useState('');
  const draft = { ...textsOf(written), amount };
  const [agreed, setAgreed] = useState<Agreement>();
  const [result, setResult] = useState<{ ok: boolean; text: string }>();
  const [makeFor] = useState(() => memoize((_payee: string) => bankTransfers.begin()));
  /** How often it was learnt of an earlier try what became of it. The next one is another, also for the same amount. */
  const [learnt, setLearnt] = useState<Partial<Record<string, number>>>({});
  useOnCovered(agreed?.quote && !agreed.quote.sufficient, () =>
    setResult((now) => (now?.ok ? now : undefined)),
  );
  const body = agreed?.body ?? bodyOf(draft);
  const payee = compactIban(body.iban);

  const startAnew = () => setLearnt((now) => ({ ...now, [payee]: (now[payee] ?? 0) + 1 }));

  /** What stands there now, with this, belongs to the payee. */
  const settle = (known: WrittenTransfer['own'], own: WrittenTransfer['own'] = {}) =>
    setWritten((now) => ({ payee: textsOf({ payee: textsOf(now), own: known }), own }));

  function complete(text: string) {
    setResult({ ok: true, text });
    setAgreed(undefined);
    setAmount('');
    settle({ reference: '' });
  }

  const payment = usePayment({
    what: WHAT,
    terms: [payee, body.amount, learnt[payee]],
    newIdAfter: 'leaving',
    confirm: () =>
      costsNoMore({
        shown: agreed?.quote?.total,
        async read() {
          if (!agreed?.quote) return undefined;
          // The transfer itself tells what is wrong.
          const quote = await Bank.quoteTransfer(body).catch(() => agreed.quote);
          setAgreed((now) => now && { ...now, quote });
          return quote?.total;
        },
      }),
    async send(requestId) {
      // It shows here also when the member has looked at another tab meanwhile.
      try {
        const sent = await makeFor(payee)({ ...body, requestId, total: agreed?.quote?.total });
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
    if (typedAmount !== undefined) setAmount(typedAmount);
    if (fields.reference !== undefined) setIsNewReference(true);
    setWritten(({ payee, own }) => ({ payee, own: { ...own, ...fields } }));
    setAgreed(undefined);
  }

  function fillIn({ name, ibanFormatted: iban, bic = '' }: BankBeneficiary) {
    settle(
      { name, iban, bic, ...(bic && schemes.includes('SWIFT') && { scheme: 'SWIFT' }) },
      isNewReference ? { reference: draft.reference } : {},
    );
    setAgreed(undefined);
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
    setIsNewReference(false);
    // An IBAN that the bank could not price may be wrong, and is corrected.
    if (agreed?.quote) settle({});
    pay();
  }

  return {
    draft,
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
