import { uniqBy } from 'es-toolkit';

import { marketApi } from '@/core/http/apiClient';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { readProduct } from '@/market/product/readProduct';

/** @provisional Only the list of e-books so far. */
export const DigitalFiles = {
  async ebooks(limit = 12) {
    const data = unwrapData(
      await marketApi.get('products/home-sections', { params: { type: 'ebook', limit } }),
    );
    const { items, newArrivals, bestSellers } = readRecord(data);
    const list = Array.isArray(data) ? data : (items ?? [newArrivals, bestSellers].flat());
    return uniqBy(
      readList(list, readProduct).filter(({ isBigBuy }) => !isBigBuy),
      ({ id }) => id,
    );
  },
};
