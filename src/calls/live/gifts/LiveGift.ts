/*
 * Holds the shapes of a live's gifts and ranking, and the readers that make them from the
 * service's unchecked answers. What cannot be used without a field reads as undefined, while a
 * missing number elsewhere becomes zero.
 */
import { readId, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';
import type { Id } from '@/lib/sameId';

export interface LiveGift {
  /** Goes back to the service as it came. */
  id: Id;
  emoji: string;
  name: string;
  /** In vCVQ. */
  price: number;
}

export interface LiveGiftCatalog {
  gifts: LiveGift[];
  /** What the member can spend, in vCVQ. */
  balance: number;
}

export interface LiveTopGifter {
  id: string;
  username: string;
  total: number;
}

/** What a live has brought its host, and who gave most. */
export interface LiveGiftSummary {
  earned: number;
  /**
   * A count, unlike the list of the same name in the catalog.
   */
  gifts: number;
  top: LiveTopGifter[];
}

/**
 * A numeric id stays a number, because it is sent back. Price is compared with undefined, so a
 * gift at 0 is kept and one without a price is not.
 */
function readGift(value: unknown): LiveGift | undefined {
  const gift = readRecord(value);
  const id = typeof gift.id === 'number' ? gift.id : readText(gift.id);
  const price = readNumber(gift.price);
  return id === undefined || price === undefined
    ? undefined
    : { ...readTexts(gift, ['emoji', 'name']), id, price };
}

export function readGiftCatalog(value: unknown): LiveGiftCatalog {
  const { gifts, balance } = readRecord(value);
  // Without a balance the member has 0, and useGifts then turns down any gift with a price above
  // that.
  return { gifts: readList(gifts, readGift), balance: readNumber(balance) ?? 0 };
}

function readGifter(value: unknown): LiveTopGifter | undefined {
  const { id, username, total } = readRecord(value);
  const gifterId = readId(id);
  // The id alone is required, as the list needs it for a key. An empty one counts as missing.
  return gifterId
    ? { id: gifterId, username: readId(username) ?? '', total: readNumber(total) ?? 0 }
    : undefined;
}

export const readGiftSummary = (value: unknown): LiveGiftSummary => ({
  ...readNumbers(value, ['earned', 'gifts']),
  top: readList(readRecord(value).top, readGifter),
});
