import { compact, escapeRegExp, mapValues } from 'es-toolkit';

import {
  type AiStoreProduct,
  type AiStoreResult,
  READINESS_KEYS,
  type StoreReadiness,
} from '@/ai/shop/client/AiStoreDraft';
import { cutText } from '@/lib/cutText';

export const MAX_DESCRIPTION = 1000;
const MIN_DESCRIPTION = 80;
const MIN_POLICY = 10;

/** What must be ready before the store can be published. */
export const REQUIRED_KEYS: readonly string[] = ['name', 'logo', 'description', 'category', 'products'];

export const isSameName = (one: string, other: string) =>
  one.trim().toLowerCase() === other.trim().toLowerCase();

export const isAiImage = (address: string | null | undefined) => address?.includes('aistore_ai_') ?? false;

export const liveProducts = ({ products }: Pick<AiStoreResult, 'products'>) =>
  products.filter(({ removed }) => !removed);

/** The picture to publish. Goods need a real photo of themselves. */
export function productImage({ kind, photoUrl, illustrationUrl }: AiStoreProduct): string | null {
  if (kind === 'physical') return isAiImage(photoUrl) ? null : photoUrl;
  return illustrationUrl ?? photoUrl;
}

export const isPublishable = (product: AiStoreProduct) =>
  !product.removed && product.price > 0 && productImage(product) !== null;

export const isPublished = ({ publishedProductId }: AiStoreProduct) => publishedProductId !== null;

/** How many products wait for a price or a picture, without which they are not published. */
export const countIncomplete = (result: AiStoreResult) =>
  liveProducts(result).filter((product) => !isPublished(product) && !isPublishable(product)).length;

/** The description with the options, which the marketplace has no place for. */
export const productText = ({ description, variants }: AiStoreProduct) =>
  compact([
    description.trim(),
    ...variants.map(({ name, values }) => values.length > 0 && `${name}: ${values.join(', ')}`),
  ]).join('\n');

/** The one text that a store has, of the slogan, the description, and each policy that still fits. */
export function storeTextOf({ tagline, description, policies }: AiStoreResult) {
  const intro = compact([tagline.trim(), description.trim()]).join('\n\n');
  let text = intro;
  let length = intro.length;
  const tooLong: ('description' | 'shipping' | 'returns')[] =
    intro.length > MAX_DESCRIPTION ? ['description'] : [];
  for (const key of ['shipping', 'returns'] as const) {
    const policy = policies[key].trim();
    if (!policy) continue;
    length += policy.length + 2;
    if (text.length + policy.length + 2 <= MAX_DESCRIPTION) text += `\n\n${policy}`;
    else tooLong.push(key);
  }
  return {
    text: cutText(text, MAX_DESCRIPTION),
    /** Of all of it, with what does not fit. */
    length,
    /** What buyers would not see, or not whole. */
    tooLong,
  };
}

export const storeDescription = (result: AiStoreResult) => storeTextOf(result).text;

/** How complete a store is. Each check is worth the same. */
export function readinessOf(result: AiStoreResult): StoreReadiness {
  const { name, names, logo, description, categoryId, policies, cover } = result;
  const live = liveProducts(result);
  const isTaken = names.some((idea) => isSameName(idea.name, name) && idea.available === false);
  const passes: Record<(typeof READINESS_KEYS)[number], boolean> = {
    name: name.trim().length >= 2 && !isTaken,
    logo: logo !== null,
    description: description.trim().length >= MIN_DESCRIPTION,
    category: Boolean(categoryId),
    products: live.length > 0,
    prices: live.length > 0 && live.every(({ price }) => price > 0),
    photos: live.every((product) => productImage(product) !== null),
    policies: [policies.shipping, policies.returns].every((policy) => policy.trim().length > MIN_POLICY),
    cover: cover !== null,
  };
  const items = READINESS_KEYS.map((key) => ({ key, ok: passes[key] }));
  return { items, score: Math.round((items.filter(({ ok }) => ok).length / items.length) * 100) };
}

export const withReadiness = (result: AiStoreResult): AiStoreResult => ({
  ...result,
  readiness: readinessOf(result),
});

/** Latin and Cyrillic. Other scripts may write a name next to their own letters. */
const LETTER = '[A-Za-z\u00C0-\u024F\u0400-\u04FF]';

/** The name as a word: "Terra" is no part of "Terracotta". */
const wordOf = (name: string) => new RegExp(`(?<!${LETTER})${escapeRegExp(name)}(?!${LETTER})`, 'g');

/** Its new name goes into its texts too, of which the seller sees those for the opening only once the store is there. */
export function withName(result: AiStoreResult, name: string): AiStoreResult {
  const rename = (text: string) => (result.name ? text.replace(wordOf(result.name), () => name) : text);
  return {
    ...result,
    name,
    tagline: rename(result.tagline),
    description: rename(result.description),
    launch: mapValues(result.launch, rename),
  };
}

/** Takes over which products another copy knows to be published. A mark is never cleared. */
export function withMarksOf(result: AiStoreResult, other: Pick<AiStoreResult, 'products'>): AiStoreResult {
  const marks = new Map(other.products.map(({ id, publishedProductId }) => [id, publishedProductId]));
  return {
    ...result,
    products: result.products.map((product) =>
      isPublished(product) ? product : { ...product, publishedProductId: marks.get(product.id) ?? null },
    ),
  };
}
