import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { holdsByRate } from './holdsByRate';
import { paymentStrings } from './paymentStrings';

interface ShownPrice {
  /** What the page says that it costs. Undefined where it said nothing. */
  shown: number | undefined;
  /** Renews the page, and answers the price of this moment. Undefined where only the payment itself can tell. */
  read: () => Promise<number | undefined>;
  /** The price follows the rate of a token. */
  isByRate?: boolean;
}

/** For `confirm` of a payment whose price stands on the page, which may have stood open for hours. */
export async function costsNoMore({ shown, read, isByRate = false }: ShownPrice): Promise<boolean> {
  const now = await read();
  if (now === undefined || shown === undefined) return true;
  if (isByRate ? holdsByRate(now, shown) : now <= shown) return true;
  toast.show(getPack(paymentStrings).priceChanged, toast.LONG);
  return false;
}
