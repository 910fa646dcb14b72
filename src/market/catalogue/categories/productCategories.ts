import { lookUp } from '@/i18n/lookUp';
import { isRecord } from '@/lib/read';
import type { Category } from '@/market/catalogue/Category';

/** Entries that exist for browsing only. Nobody files a product or a store under them. */
const PSEUDO_CATEGORY = /^(all|general|other|uncategori[sz]ed)\b/i;

export const isPseudoCategory = (category: Partial<Category> | null | undefined) =>
  PSEUDO_CATEGORY.test(category?.name ?? '');

/** The categories that something can be sold under, in the same order. */
export const productCategories = (list: unknown): Category[] =>
  Array.isArray(list) ? list.filter((category) => isRecord(category) && !isPseudoCategory(category)) : [];

/** The category's name in the language of `strings`, where they have one. */
export const categoryLabel = (
  strings: Readonly<Record<string, string>>,
  category: Partial<Category> | null | undefined,
) => (category?.name ? lookUp(strings, category.name) || category.name : '');
