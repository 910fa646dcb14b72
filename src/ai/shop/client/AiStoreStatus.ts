import { isRecord, readBoolean, readIfRecord, readNumber, readRecord } from '@/lib/read';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';

import type { AiShopMode } from './AiStoreDraft';

export type AiStoreQuotes = Partial<Record<BalanceToken, number>>;

export interface AiPdfLimits {
  maxMb: number;
  maxPages: number;
  /** Product photos are taken out of the PDF. */
  photos: boolean;
}

export const DEFAULT_PDF_LIMITS: AiPdfLimits = { maxMb: 25, maxPages: 40, photos: true };

/** What the builder offers the member right now. */
export interface AiStoreStatus {
  enabled: boolean;
  /** The server's language model is set up. */
  hasModel: boolean;
  /** Generations cost this member nothing. */
  unlimited: boolean;
  freeAvailable: boolean;
  priceEur: number;
  pdfPriceEur: number;
  quotes: AiStoreQuotes;
  pdfQuotes: AiStoreQuotes;
  budgetReached: boolean;
  /** Drafts that may still be started today; missing where there is no limit. */
  draftsLeft?: number;
  pdf: AiPdfLimits;
}

/** What a store costs that is made in this way. */
export const quotesFor = (mode: AiShopMode, { quotes, pdfQuotes }: AiStoreStatus) =>
  mode === 'pdf' ? pdfQuotes : quotes;

/** What a generation costs when the service does not say. */
export const USUAL_PRICE_EUR = 4.99;

function readQuotes(value: unknown): AiStoreQuotes {
  const { rAVUD, vCVQ } = readRecord(value);
  return { rAVUD: readNumber(rAVUD), vCVQ: readNumber(vCVQ) };
}

function readDraftsLeft(limits: unknown): number | undefined {
  const { dailyDrafts, draftsToday } = readRecord(limits);
  const daily = readNumber(dailyDrafts);
  return daily === undefined ? undefined : Math.max(0, daily - (readNumber(draftsToday) ?? 0));
}

export const readAiStoreStatus = (value: unknown) =>
  readIfRecord(value, (raw): AiStoreStatus | undefined => {
    const enabled = readBoolean(raw.enabled);
    // An answer that does not tell must not switch the builder off.
    if (enabled === undefined) return undefined;
    const priceEur = readNumber(raw.priceEur) ?? USUAL_PRICE_EUR;
    const pdf = readRecord(raw.pdf);
    return {
      enabled,
      hasModel: readRecord(raw.configured).llm === true,
      unlimited: raw.unlimited === true,
      freeAvailable: raw.freeAvailable === true,
      priceEur,
      pdfPriceEur: readNumber(raw.pdfPriceEur) ?? priceEur,
      quotes: readQuotes(raw.quotes),
      pdfQuotes: readQuotes(readRecord(raw.quotes).pdf),
      budgetReached: raw.budgetReached === true,
      draftsLeft: readDraftsLeft(raw.limits),
      pdf: {
        maxMb: readNumber(pdf.maxMb) ?? DEFAULT_PDF_LIMITS.maxMb,
        maxPages: readNumber(pdf.maxPages) ?? DEFAULT_PDF_LIMITS.maxPages,
        photos: !isRecord(raw.pdf) || pdf.photos === true,
      },
    };
  });
