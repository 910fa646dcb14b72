import { compact } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { requireList, requireRecord } from '@/core/http/requireRecord';
import { getPack } from '@/i18n/usePack';
import { createEmitter } from '@/lib/createEmitter';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { storeWords } from '@/seller/kit/storeWords';
import { toast } from '@/ui/toast';

import { optionStrings } from './optionStrings';

/** One pairing of a colour and a size, as its seller sets it up. */
export interface Combination {
  id: string;
  Image?: string;
  /** Missing when the product has no colours. */
  colorValue?: string;
  sizeValue?: string;
  /** In the product's currency. */
  price?: number;
  remained?: number;
  /** "ACTIVE" while buyers are offered it. */
  status: string;
}

/** Told when one was saved whose seller had gone back to the list meanwhile. */
export const lateCombinations = createEmitter();

/** The server writes an absent colour or size as "Not". */
const readValue = (value: unknown) => (value === 'Not' ? undefined : readId(value));

function readCombination(value: unknown): Combination | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    Image: readText(raw.Image) ?? readText(readRecord(raw.Image).url),
    colorValue: readValue(raw.colorValue),
    sizeValue: readValue(raw.sizeValue),
    price: readNumber(raw.price),
    remained: readNumber(raw.remained),
    status: readText(raw.status) ?? 'INACTIVE',
  };
}

const readOption = (field: 'color' | 'size') => (value: unknown) => {
  const raw = readRecord(value);
  const [id, text] = [readId(raw.id), readValue(raw[field])];
  return id && text ? { id, text } : undefined;
};

export async function fetchVariantList(productId: Id, signal?: AbortSignal) {
  const answer = requireRecord(await Product.getVariantlist(productId, signal));
  return {
    colors: readList(answer.color, readOption('color')),
    sizes: readList(answer.sizes, readOption('size')),
    combinations: requireList(readRecord(answer.combinationsData).getlatestData, readCombination),
  };
}

export const combinationName = ({ colorValue, sizeValue }: Partial<Combination>) =>
  compact([colorValue, sizeValue]).join(' · ');

/** What the server said about a change to the variants. */
export const showReply = (answer: unknown) => {
  const text = readText(answer) ?? readText(readRecord(answer).message);
  if (text) toast.show(text);
};

export const showFailure = (error: unknown) => toast.show(storeWords(error) ?? getPack(optionStrings).failed);
