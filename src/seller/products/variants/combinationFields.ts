import { mapValues } from 'es-toolkit';

import { toDecimalText } from '@/lib/amount';
import { type Id, sameId } from '@/lib/sameId';

import { type Combination, fetchVariantList } from './Combination';

const numberText = (value: number | undefined) => (value === undefined ? '' : toDecimalText(value));

export const fieldsOf = (combination?: Combination) => ({
  photo: combination?.Image ?? '',
  price: numberText(combination?.price),
  remained: numberText(combination?.remained),
});

type Fields = ReturnType<typeof fieldsOf>;

/**
 * As it is by now: some may have been sold, or a colleague may have set another price, while the screen was open. Rejects
 * where that cannot be read. What the answer leaves out is as it was `opened`.
 */
export async function fetchFields(productId: Id, combinationId: Id, opened: Fields): Promise<Fields> {
  const { combinations } = await fetchVariantList(productId);
  const newest = fieldsOf(combinations.find(({ id }) => sameId(id, combinationId)));
  return mapValues(newest, (text, name) => text || opened[name]);
}

export interface Try {
  before: Fields;
  typed: Omit<Fields, 'photo'>;
  sent: Omit<Fields, 'photo'>;
  hasPhotos: boolean;
}

/** Whether a try without an answer was saved. Buyers may have taken some of the new stock since. */
export function isSaved({ before, sent, hasPhotos }: Try, now: Fields): boolean {
  const [had, wanted, left] = [Number(before.remained), Number(sent.remained), Number(now.remained)];
  const isStocked = wanted > had ? left > had : left <= wanted;
  return isStocked && Number(now.price) === Number(sent.price) && (!hasPhotos || now.photo !== before.photo);
}

/** A new count of the stock. What buyers took since it was `opened` is no longer there, unless the seller has seen that. */
export function countedStock(opened: string, typed: string, newest: string): string {
  const sold = opened ? Math.max(0, Number(opened) - Number(newest)) : 0;
  return Number(typed) === Number(newest) ? typed : String(Math.max(0, Number(typed) - sold));
}
