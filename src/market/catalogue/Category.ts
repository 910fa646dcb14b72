/*
 * Reads categories from unknown values, so callers get either a complete record or undefined.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';

export interface Category {
  id: string;
  name: string;
}

export interface TrendingCategory extends Category {
  productCount: number;
}

export function readCategory(value: unknown): Category | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  const name = readText(raw.name);
  // An entry lacking either its id or its name is dropped whole.
  return id && name ? { id, name } : undefined;
}

/**
 * A missing product count becomes 0 and does not reject the category.
 */
export function readTrendingCategory(value: unknown): TrendingCategory | undefined {
  const category = readCategory(value);
  return category && { ...category, productCount: readNumber(readRecord(value).productCount) ?? 0 };
}
