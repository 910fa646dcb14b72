import { createRecordChanges } from '@/lib/createRecordChanges';

import type { CartItem } from './CartItem';

/** What the buyer did to the lines shows in each visit of the cart, whichever they did it in. */
export const cartLines = createRecordChanges<CartItem>();
