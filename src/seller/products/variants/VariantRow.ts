import { compact, uniq } from 'es-toolkit';

import { readNumber } from '@/lib/read';

interface StoredSize {
  id?: string;
  size?: string;
  sku?: string;
  remained?: number;
}

/** A variant of a product: one that the server has, by its colour and first size, or one just typed. */
export interface VariantRow {
  id?: string;
  color: string;
  productVariantSize?: StoredSize[];
  size?: string;
  /** What stands as the stock-keeping unit until it is stored. */
  small?: string;
  /** The quantity, as typed. */
  value?: string;
}

export interface VariantStockUpdate {
  id: string | null;
  color: string;
  sizes: [{ id: string | null; sku: string; size: string; imageUrl: string; quantity: number }];
}

const MISSING = 'N/A';

/** A count as it may be typed. */
export function describeVariant({ productVariantSize = [], size, small, value }: VariantRow) {
  const [stored] = productVariantSize;
  return {
    size: stored?.size || size || MISSING,
    sku: stored?.sku || small || MISSING,
    quantity: stored?.remained === undefined ? value : String(stored.remained),
  };
}

export const quantityLabel = (row: VariantRow) => describeVariant(row).quantity ?? MISSING;

/** `quantity` is what the seller left in the row's field. */
export function stockUpdateOf(row: VariantRow, quantity = ''): VariantStockUpdate {
  const { size, sku } = describeVariant(row);
  const id = row.productVariantSize?.[0]?.id ?? null;
  return {
    color: row.color,
    sizes: [{ id, sku, size, imageUrl: '', quantity: readNumber(quantity) ?? 0 }],
    id: row.id ?? null,
  };
}

/** The row with its new stock, wherever it keeps it. */
export function withStock(row: VariantRow, { sizes: [{ quantity }] }: VariantStockUpdate): VariantRow {
  const [first, ...others] = row.productVariantSize ?? [];
  return first
    ? { ...row, productVariantSize: [{ ...first, remained: quantity }, ...others] }
    : { ...row, value: String(quantity) };
}

/** What variants that were typed are made of, as the server takes it. */
export const optionsOf = (rows: readonly VariantRow[]) => [
  { type: 'color' as const, values: uniq(compact(rows.map(({ color }) => color))) },
  { type: 'size' as const, values: uniq(compact(rows.map(({ size }) => size))) },
];
