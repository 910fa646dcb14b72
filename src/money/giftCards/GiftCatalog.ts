import { readId, readList, readNumber, readNumbers, readRecord, readText } from '@/lib/read';

export interface GiftProduct {
  id: string;
  currency: string;
  faceAmount: number;
  totalValue: number;
}

export interface GiftCatalog {
  currency: string;
  products: GiftProduct[];
  kycThreshold?: number;
}

function readProduct(value: unknown): GiftProduct | undefined {
  const product = readRecord(value);
  const id = readId(product.id);
  if (!id) return undefined;
  return {
    id,
    currency: readText(product.currency) ?? 'USD',
    ...readNumbers(product, ['faceAmount', 'totalValue']),
  };
}

export function readGiftCatalog(value: unknown): GiftCatalog {
  const catalog = readRecord(value);
  return {
    currency: readText(catalog.currency) ?? 'USD',
    products: readList(catalog.products, readProduct),
    kycThreshold: readNumber(catalog.kycThreshold),
  };
}
