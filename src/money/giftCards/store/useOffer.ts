/*
 * Fetches the quote for a pressed product and decides what follows. A card that needs an identity
 * check leads to the request for documents, a failure to an alert, and a usable quote to an offer
 * with a fresh id and a suggested token. Results that arrive after the member has left the screen
 * are dropped.
 */
import { useState } from 'react';

import { openWebUrl } from '@/core/openWebUrl';
import { plainWords } from '@/core/sending/plainWords';
import { env } from '@/env';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { GiftCards } from '@/money/giftCards/GiftCards';
import type { GiftCatalog, GiftProduct, GiftQuote } from '@/money/giftCards/GiftCatalog';
import { giftMoney } from '@/money/giftCards/giftMoney';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { watchScreen } from '@/navigation/watchScreen';
import { showAlert } from '@/platform/alert';
import { confirmAlert } from '@/platform/confirmAlert';
import { randomUuid } from '@/platform/random';
import { toast } from '@/ui/toast';

import { errorTextOf } from './alertGiftError';
import type { GiftStore } from './useGiftStore';

/** A priced card, and the id of this opening of its sheet. */
export interface Offer {
  /**
   * Random for each opening, even of the same product, so the sheet starts over with a clean view.
   */
  id: string;
  /**
   * A quote may lack its product; `show` lets only those with one through, so users of an offer
   * need not check.
   */
  quote: GiftQuote & { product: GiftProduct };
  payWith: BalanceToken;
}

/**
 * Matches parts of words, so both "verification" and "verifica" are caught.
 */
const SPEAKS_OF_IDENTITY = /verific|identit|kyc/i;

/** vCVQ only where rAVUD is known not to do and vCVQ is. */
function bestToken({ balancePrices }: GiftQuote, balances: GiftStore['balances']): BalanceToken {
  // With prices of 50 rAVUD and 600 vCVQ, balances of 20 and 700 give vCVQ. Balances of 20 and 500
  // give rAVUD, as do balances not yet loaded.
  const { rAVUD, vCVQ } = balancePrices;
  const isShort = balances !== undefined && rAVUD !== undefined && balances.rAVUD < rAVUD;
  return isShort && vCVQ !== undefined && balances.vCVQ >= vCVQ ? 'vCVQ' : 'rAVUD';
}

async function askForDocuments({ kycStatus, kycReviewNote }: GiftQuote, catalog: GiftCatalog | undefined) {
  const s = getPack(giftStrings);
  // An empty note is filtered out, so the sentence does not end in a stray colon.
  const refusal = [s.kycRejected, kycReviewNote].filter(Boolean).join(': ');
  // A missing or zero threshold is replaced by a general wording.
  const threshold = catalog?.kycThreshold ? giftMoney(catalog.kycThreshold, catalog.currency) : s.kycLimit;
  const body = fill(s.kycBody, { threshold, host: env.webHost });
  const wantsTo = await confirmAlert({
    title: s.kycTitle,
    message: kycStatus === 'rejected' ? `${refusal}.\n\n${body}` : body,
    confirmText: s.kycUpload,
    cancelText: s.kycLater,
  });
  if (wantsTo) await openWebUrl(`https://${env.webHost}/wallet/gift-cards`);
}

function explain(error: unknown, catalog: GiftCatalog | undefined) {
  const text = errorTextOf(error);
  const threshold = SPEAKS_OF_IDENTITY.test(text) && catalog?.kycThreshold;
  // The support team works in Italian, and so does this line.
  const note = threshold
    ? `\n\nPer le gift card da ${giftMoney(threshold, catalog.currency)} in su serve la verifica dell'identità: scrivi al supporto.`
    : '';
  showAlert({ title: getPack(giftStrings).giftCard, message: plainWords(error) + note });
}

/** Asks what a card costs, one at a time. */
export function useOffer({ catalog, balances }: GiftStore, onOffer: (offer: Offer) => void) {
  // Keeps the last id even after the request ends; the hook hands it out only while busy.
  const [asked, setAsked] = useState<string>();

  const { submit, busy } = useSubmit(async (pressed: GiftProduct) => {
    setAsked(pressed.id);
    // Taken before the request, so it can notice a departure during the wait.
    const isStillHere = watchScreen();
    try {
      const quote = await GiftCards.quote(pressed.id);
      // Awaited inside the `try`, so that a failure while showing, such as in opening the web
      // page, is explained too.
      if (isStillHere()) await show(quote);
    } catch (error) {
      if (isStillHere()) explain(error, catalog);
    }
  });

  async function show(quote: GiftQuote) {
    // Submitted documents do not hold up the purchase: the member gets a toast and the offer still
    // opens.
    if (quote.kycRequired && quote.kycStatus !== 'submitted') return askForDocuments(quote, catalog);
    if (quote.kycRequired) toast.show(getPack(giftStrings).kycSubmitted, toast.LONG);
    const { product } = quote;
    if (!product) return undefined;
    return onOffer({ id: randomUuid(), quote: { ...quote, product }, payWith: bestToken(quote, balances) });
  }

  return { ask: submit, asked: busy ? asked : undefined };
}

export type Asking = ReturnType<typeof useOffer>;
