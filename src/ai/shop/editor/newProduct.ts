/*
 * Builds the blank product a seller fills in by hand, with category and kind taken from the store
 * it joins, and currency from that store's first product, or EURO when there is none.
 */
import type { AiStoreProduct, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { randomUuid } from '@/platform/random';

/**
 * Store types without an entry here fall back to 'physical'.
 */
const KINDS: Record<string, AiStoreProduct['kind']> = { digital: 'digital', services: 'service' };

/** A product that the seller adds to a generated store. */
export const newProduct = (
  { products, categoryId, storeType }: AiStoreResult,
  name: string,
): AiStoreProduct => ({
  id: randomUuid().replaceAll('-', '').slice(0, 10),
  name,
  description: '',
  price: 0,
  currency: products[0]?.currency ?? 'EURO',
  categoryId,
  kind: KINDS[storeType] ?? 'physical',
  condition: 'New',
  variants: [],
  stock: 1,
  sourcePhotoUrl: null,
  photoUrl: null,
  photoEnhanced: false,
  illustrationUrl: null,
  illustrationPrompt: '',
  publishedProductId: null,
  removed: false,
});
