/*
 * Talks to the server about sponsored stores: lists the running ones, reads one store's state and
 * plans, and buys a plan. Answers come in as unknown values, and the readers turn them into the
 * types here. An entry without an id is dropped, while a lesser field that is missing gets a
 * default or stays undefined.
 */
import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

export interface SponsoredStore {
  storeId: string;
  name: string;
  avatar?: string;
  /**
   * 0 when the server sends no number, so it can't be told from a store without followers.
   */
  followers: number;
  products: { id: string; image?: string }[];
}

export interface SponsorStatus {
  plans: { id: string; days: number; priceRavud: number }[];
  active: boolean;
  endsAt?: string;
}

/** The server's codes, such as "INSUFFICIENT_BALANCE", are parts of `code`. */
class SponsorError extends CodedError {}

/**
 * Paths below are relative to `root`, so "active" stands for "store-sponsor/active".
 */
const api = createCodedApi({
  client: marketApi,
  root: 'store-sponsor/',
  Failed: SponsorError,
  unwrap: readRecord,
  words: ['message'],
});

/**
 * The id is a must, as the card uses it as a key; the image may be missing.
 */
function readThumbnail(value: unknown) {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { id, image: readText(raw.image) } : undefined;
}

/**
 * A store without an id could be neither opened nor keyed, so it is left out. One without a name
 * stays, with an empty name.
 */
function readSponsoredStore(value: unknown): SponsoredStore | undefined {
  const raw = readRecord(value);
  const storeId = readId(raw.storeId);
  if (!storeId) return undefined;
  return {
    storeId,
    name: readText(raw.name) ?? '',
    avatar: readText(raw.avatar),
    followers: readNumber(raw.followers) ?? 0,
    products: readList(raw.products, readThumbnail),
  };
}

function readPlan(value: unknown) {
  const id = readId(readRecord(value).id);
  return id ? { id, ...readNumbers(value, ['days', 'priceRavud']) } : undefined;
}

/**
 * Undefined when the answer tells no end, so an empty purchase is not taken for a real one.
 */
function readPurchase(answer: unknown) {
  const endsAt = readText(readRecord(answer).endsAt);
  return endsAt ? { endsAt } : undefined;
}

/**
 * `buy` makes a new `requestId` for each call that brings none. To repeat an attempt without a
 * second charge, make the id once and pass it each time.
 */
export const ZibboSponsor = {
  async active(): Promise<SponsoredStore[]> {
    const { items } = readRecord(await api.get('active?limit=10'));
    return readList(items, readSponsoredStore);
  },

  async status(storeId: string): Promise<SponsorStatus> {
    const { plans, active, endsAt } = readRecord(await api.get(apiPath`${storeId}`));
    // Only a real `true` counts as running; 1 or "true" does not.
    return { plans: readList(plans, readPlan), active: active === true, endsAt: readText(endsAt) };
  },

  /** The plan's days come on top of a running sponsorship. Attempts with one `requestId` are charged once. */
  buy: (storeId: string, plan: string, requestId: string = randomUuid()) =>
    api.post(apiPath`${storeId}`, { plan, requestId }, { read: readPurchase }),
};
