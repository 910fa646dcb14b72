import { createRecordChanges } from '@/lib/createRecordChanges';

import type { SellerProduct } from './SellerProduct';

/** What the seller did to products, for every list of theirs. */
export const productChanges = createRecordChanges<SellerProduct>();
