/*
 * Talks to the push service about consent, packages, a store's status, buying and sending. The
 * read functions build typed records from answers of unknown shape, with fallbacks for some
 * missing values, and give no record for a package or campaign without an id. Sending leans on the
 * status: when the answer to a send is lost, the store's campaigns tell whether the push went out.
 */
import { marketApi } from '@/core/http/apiClient';
import { createCodedApi } from '@/core/http/createCodedApi';
import { serverNow } from '@/core/http/serverClock';
import { answerOr } from '@/core/sending/answerOr';
import { apiPath } from '@/lib/apiPath';
import { MINUTE_MS } from '@/lib/durations';
import { readId, readIfRecord, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';

export interface PushPlan {
  id: string;
  label: string;
  /** Pushes for a payment in rAVUD, and in vCVQ. */
  credits: number;
  creditsVcvq: number;
  /** The price in rAVUD. */
  vusdc: number;
  /** Missing where the package is not sold for vCVQ. */
  vcvq?: number;
  priceEurNet: number;
  priceEurGross: number;
}

export interface PushPlans {
  plans: PushPlan[];
  /** In percent. */
  vatRate: number;
  /** The extra share of pushes for a payment in vCVQ: 0.1 is 10%. */
  vcvqBonus: number;
}

export interface PushCampaign {
  id: string;
  title: string;
  body: string;
  createdAt?: string;
  status?: string;
  sent: number;
  opened: number;
}

export interface StorePushStatus {
  credits: number;
  /** The people whom the store can reach. */
  audience: number;
  expiresAt?: string;
  canSendToday: boolean;
  campaigns: PushCampaign[];
}

/**
 * Taken when the service names no bonus. A bonus of 0 is kept.
 */
const USUAL_VCVQ_BONUS = 0.1;

const api = createCodedApi({ client: marketApi, root: 'store-push/', words: ['message', 'error'] });

/**
 * Believes the service first. If its answer leaves optIn out, the choice just sent counts, and for
 * a plain reading it is false.
 */
const readOptIn = (answer: unknown, sent = false) => Boolean(readRecord(answer).optIn ?? sent);

function readPlan(value: unknown): PushPlan | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  // Without an id the package could be neither bought nor told apart in the list.
  if (!id) return undefined;
  // vcvq is read apart from the other numbers, so that a missing price stays undefined and the
  // package cannot be bought for vCVQ.
  return {
    id,
    label: readText(raw.label) ?? id,
    vcvq: readNumber(raw.vcvq),
    ...readNumbers(raw, ['credits', 'creditsVcvq', 'vusdc', 'priceEurNet', 'priceEurGross']),
  };
}

/**
 * A missing VAT rate becomes 0, for which the page leaves out the words on added VAT.
 */
const readPlans = (value: unknown) =>
  readIfRecord(value, ({ plans, vatRate, vcvqBonus }): PushPlans => ({
    plans: readList(plans, readPlan),
    vatRate: readNumber(vatRate) ?? 0,
    vcvqBonus: readNumber(vcvqBonus) ?? USUAL_VCVQ_BONUS,
  }));

function readCampaign(value: unknown): PushCampaign | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(raw.title) ?? '',
    body: readText(raw.body) ?? '',
    createdAt: readText(raw.createdAt),
    status: readText(raw.status),
    ...readNumbers(raw, ['sent', 'opened']),
  };
}

/**
 * Only a literal true lets the store send: a missing flag, or the text "true", counts as no.
 */
const readStatus = (value: unknown) =>
  readIfRecord(value, (raw): StorePushStatus => ({
    ...readNumbers(raw, ['credits', 'audience']),
    expiresAt: readText(raw.expiresAt),
    canSendToday: raw.canSendToday === true,
    campaigns: readList(raw.campaigns, readCampaign),
  }));

/** Offers that stores send to those of their followers who agreed to it. */
export const ZibboPush = {
  consent: async () => readOptIn(await api.get('consent')),
  setConsent: async (optIn: boolean) => readOptIn(await api.put('consent', { optIn }), optIn),
  plans: () => api.get('plans', { read: readPlans }),
  status: (storeId: string) => api.get(apiPath`store/${storeId}`, { read: readStatus }),
  /** Attempts with one `requestId` are charged once. */
  buy: (storeId: string, plan: string, token: BalanceToken, requestId: string) =>
    api.post(apiPath`store/${storeId}/buy`, { plan, token, requestId }),
  /** Answers how many people it was sent to. */
  send(storeId: string, title: string, body: string, productId?: string) {
    // Taken before the request leaves, on the server's clock, with a minute to spare for clocks
    // that differ slightly. An older campaign with the same text is thus not mistaken for this
    // one.
    const begunAt = serverNow() - MINUTE_MS;
    const sending = api.post(
      apiPath`store/${storeId}/send`,
      { title, body, ...(productId && { productId }) },
      { read: (answer) => readIfRecord(answer, ({ sent }) => readNumber(sent) ?? 0) },
    );
    // A lost answer does not tell whether the push went out, and sending it again could reach
    // people twice. So the campaigns are searched for this push, and its count becomes the answer;
    // undefined means that it was not found.
    return answerOr(sending, async () => {
      const { campaigns } = await ZibboPush.status(storeId);
      // For a send begun at 12:00, the campaign must be dated after 11:59. One without a date
      // never matches, as Date.parse('') is NaN and any comparison with NaN is false.
      const isIt = (one: PushCampaign) =>
        one.title === title && one.body === body && Date.parse(one.createdAt ?? '') > begunAt;
      return campaigns.find(isIt)?.sent;
    });
  },
};
