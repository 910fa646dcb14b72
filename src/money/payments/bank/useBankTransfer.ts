/*
 * Lets a host start a payment by bank transfer and follow it. start builds the request body and
 * hands the work to usePaymentStart under a busy key; the work asks for a quote, has the member
 * agree to it, and only then has bankTransfers make the order. The agreed name and price travel
 * along, as the maker compares them with pending orders. Errors end in one alert.
 */
import { useFeature } from '@/config/appConfigStore';
import { eur } from '@/core/format/money/fiat';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { What } from '@/lib/underWay';
import { useLoadWhile } from '@/lib/useLoadWhile';
import { noteBegun } from '@/money/payments/begunPayments';
import { usePaymentStart } from '@/money/payments/usePaymentStart';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';

import { canReceiveTransfers, type BankOrderResult } from './BankOrder';
import { bankOrderErrorText } from './bankOrderErrorText';
import { BankOrders, packOrderBody } from './BankOrders';
import { bankStrings } from './bankStrings';
import { bankTransfers } from './bankTransfers';
import { kindLabel } from './orderKinds';

/**
 * Of a body given as an object, only this many characters of its JSON enter the busy key. A host
 * that compares with busy should build its key with bankBusyKey, so that both are cut alike.
 */
const BUSY_KEY_BODY_LENGTH = 60;

/** The id of what is paid, or a ready request body. */
type Reference = string | number | object;

interface StartOptions {
  /** Off where the host has already asked. */
  confirm?: boolean;
  /** Goes with a pack's id. */
  couponCode?: string;
}

/**
 * A ready body passes through untouched, and a coupon code beside it is not used. Otherwise only
 * vcvq has a body of its own; kind "verify" with reference 7 gives { ref: "7" }.
 */
function bodyOf(kind: string, reference: Reference, couponCode?: string): object {
  if (typeof reference === 'object') return reference;
  return kind === 'vcvq' ? packOrderBody(String(reference), couponCode) : { ref: String(reference) };
}

/** What `busy` holds while this payment is being prepared. */
export const bankBusyKey = (kind: string, reference: Reference) =>
  `${kind}:${typeof reference === 'object' ? JSON.stringify(reference).slice(0, BUSY_KEY_BODY_LENGTH) : reference}`;

export function useBankTransfer(
  active = true,
  onStarting?: (isStarting: boolean) => void,
  what?: What,
  mayPay?: () => Promise<boolean>,
) {
  const common = useStrings();
  const s = usePack(bankStrings);
  const isOn = useFeature('fundJoin');
  // The account is loaded only while the feature is on and the host is active; until it is there,
  // available depends on what canReceiveTransfers makes of its absence.
  const bank = useLoadWhile(isOn && active, BankOrders.bank);
  const { busyKey, created, run, close } = usePaymentStart<BankOrderResult>(
    (error) => showAlert({ title: s.btoEyebrow, message: bankOrderErrorText(error, s) }),
    onStarting,
    what,
    mayPay,
  );

  /** What the member agrees to buy and to pay, if they do. */
  async function agreedQuote(kind: string, body: object, isStillHere: () => boolean) {
    const { itemName, amountEur } = await BankOrders.quote(kind, body);
    // The host may have gone while the quote was on its way. No question is raised then, and
    // undefined ends the start just as a refusal does.
    if (!isStillHere()) return undefined;
    const agrees = await confirmAlert({
      title: s.btoEyebrow,
      message: fill(s.btoConfirmBody, { item: itemName ?? kindLabel(kind, s), amount: eur(amountEur) }),
      cancelText: s.btoNotNow,
      confirmText: common.continue,
    });
    return agrees ? { itemName, amountEur } : undefined;
  }

  function start(kind: string, reference: Reference, { confirm = true, couponCode }: StartOptions = {}) {
    const body = bodyOf(kind, reference, couponCode);
    return run(bankBusyKey(kind, reference), async (isStillHere) => {
      const agreed = confirm ? await agreedQuote(kind, body, isStillHere) : undefined;
      // agreed is also undefined when confirm is off, so the flag has to be tested too; without
      // it, a start whose host has already asked would stop here.
      if (confirm && !agreed) return null;
      // The same hook orders several things, such as packs. For something else it is another order.
      const result = await bankTransfers.begin()({ kind, body, agreed });
      // Comes after the order, so a refusal or a thrown error adds nothing to the count of begun
      // transfers.
      noteBegun('transfer', kind);
      return result;
    });
  }

  return { available: isOn && canReceiveTransfers(bank), busy: busyKey, start, result: created, close };
}
