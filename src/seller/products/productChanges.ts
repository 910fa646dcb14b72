import { pick } from 'es-toolkit';

import { createRecordChanges } from '@/lib/createRecordChanges';

import type { SellerProduct } from './SellerProduct';

/** What the seller did to products, for every list of theirs. */
export const productChanges = createRecordChanges<SellerProduct>();

/** Brings the sizes and colours up to date wherever they are summed up. */
export const noteVariants = (read: SellerProduct) =>
  productChanges.note(read.id, pick(read, ['productVariantCombination']));
