/*
 * Fetches the categories, or just the trending ones, from the marketplace API.
 */
import { marketApi, type QueryParams } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

export const Category = {
  getAllCategory: () => marketApi.get(EndPoints.category),
  getTrendingCategories: (params?: QueryParams) => marketApi.get('category/trending', { params }),
};
