import { readId, readNumber, readRecord, readText } from '@/lib/read';

/** A product as the seller counts it. */
export interface InventoryItem {
  id: string;
  name: string;
  sku: string;
  image?: string;
  /** How many can still be sold. What is not counted, such as an e-book, has none. */
  remained?: number;
  storeName: string;
}

export function readInventoryItem(value: unknown): InventoryItem | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    name: readText(raw.name) ?? '',
    sku: readId(raw.sku) ?? '',
    image: readText(raw.image),
    remained: readNumber(raw.remained),
    storeName: readText(raw.storeName) ?? '',
  };
}
