import type { Category } from '@/market/catalogue/Category';
import type { Option } from '@/market/catalogue/controls/Option';

export type Condition = 'New' | 'Used' | 'Renewed';

/** "desc" and "asc" sort by price. */
export type SortOrder = 'desc' | 'asc' | 'newest' | 'oldest';

/** What the filter sheet builds and the product lists ask for. Other screens rely on the spellings. */
export interface ProductFilters {
  selectedCategories?: Category | null;
  categoryId?: string | null;
  selctedArticle?: Condition | null;
  selctedFromPrice?: number | null;
  selctedToPrice?: number | null;
  selctedRating?: number | null;
  /** In percent; 0 is "All offer". */
  selectedDiscount?: number | null;
  selctedTypeArtical?: SortOrder | null;
  selctedContry?: Option | null;
  limit?: number;
  acceptedTokens?: readonly string[];
}

export const NO_CHOICES = {
  selectedCategories: null,
  categoryId: null,
  selctedArticle: null,
  selctedFromPrice: null,
  selctedToPrice: null,
  selctedRating: null,
  selectedDiscount: null,
  selctedTypeArtical: null,
  selctedContry: null,
} satisfies ProductFilters;

export const categoryFilter = (category: Category | null | undefined) => ({
  selectedCategories: category ? { id: category.id, name: category.name } : null,
  categoryId: category?.id ?? null,
});
