import { marketApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';
import { randomUuid } from '@/platform/random';

const OPTIONS = { timeoutMs: 30_000 };

export interface SponsoredStore {
  storeId: string;
  name: string;
  avatar?: string;
  followers: number;
  products: { id: string; image?: string }[];
}

export interface SponsorStatus {
  plans: { id: string; days: number; priceRavud: number }[];
  active: boolean;
  endsAt?: string;
}

/** The server's codes, such as "INSUFFICIENT_BALANCE", are parts of `code`. */
class SponsorError extends Error {
  readonly code: string;
  readonly status?: number;

  constructor(cause: unknown) {
    const { body, status } = readFailure(cause);
    const complaints = readList([body.message].flat(), readText).join(', ');
    super(complaints || (readText(readRecord(cause).message) ?? 'Error'), { cause });
    this.code = this.message;
    this.status = status;
  }
}

const answerOf = (request: Promise<unknown>) =>
  request.then(readRecord, (error: unknown) => Promise.reject(new SponsorError(error)));

function readThumbnail(value: unknown) {
  const raw = readRecord(value);
  const id = readId(raw.id);
  return id ? { id, image: readText(raw.image) } : undefined;
}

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

export const ZibboSponsor = {
  async active(): Promise<SponsoredStore[]> {
    const { items } = await answerOf(marketApi.get('store-sponsor/active?limit=10', OPTIONS));
    return readList(items, readSponsoredStore);
  },

  async status(storeId: string): Promise<SponsorStatus> {
    const { plans, active, endsAt } = await answerOf(
      marketApi.get(apiPath`store-sponsor/${storeId}`, OPTIONS),
    );
    return { plans: readList(plans, readPlan), active: active === true, endsAt: readText(endsAt) };
  },

  /** The plan's days come on top of a running sponsorship. Attempts with one `requestId` are charged once. */
  async buy(storeId: string, plan: string, requestId: string = randomUuid()): Promise<{ endsAt?: string }> {
    const { endsAt } = await answerOf(
      marketApi.post(apiPath`store-sponsor/${storeId}`, { plan, requestId }, OPTIONS),
    );
    return { endsAt: readText(endsAt) };
  },
};
