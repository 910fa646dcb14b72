import { createRecordChanges } from '@/lib/createRecordChanges';

import type { CartItem } from './CartItem';

/** What has gone shows in no visit of the cart, whichever it was taken out in. */
export const cartLines = createRecordChanges<CartItem>();
