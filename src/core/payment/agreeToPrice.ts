import { getPack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { isWithin } from '@/lib/isWithin';
import { toast } from '@/ui/toast';

import { paymentStrings } from './paymentStrings';

/** How long the price of a question holds where it follows a rate, which may never stand still. */
const HOLDS_MS = 60_000;

interface PriceQuestion {
  /** The price of this moment, in the words of the question. Undefined when there is nothing to ask any more. */
  read: () => Promise<string | undefined>;
  ask: (price: string) => Promise<boolean>;
  /** The price that the member has just read. It is asked about only once it has changed. */
  shown?: string;
  /** The price follows the rate of a token. */
  isByRate?: boolean;
  /** What `confirm` is given. */
  isStillHere: () => boolean;
}

const questions = createLatest();

/**
 * For `confirm` of a payment. A question may stand open overnight, and a late yes is to the price of then. Nobody is asked
 * who has left, or pressed something else, before the price came. Once they have agreed, it is paid wherever they are.
 */
export async function agreeToPrice({
  read,
  ask,
  shown,
  isByRate = false,
  isStillHere,
}: PriceQuestion): Promise<boolean> {
  const question = questions.begin();
  const isAwaited = () => !question.aborted && isStillHere();
  const { priceChanged, didNotGoThrough } = getPack(paymentStrings);
  let agreed = shown;
  for (;;) {
    const price = await read().catch((error: unknown) => {
      if (agreed !== undefined || isAwaited()) throw error;
    });
    if (price === undefined) return false;
    if (price === agreed) return true;
    if (agreed !== undefined) toast.show(isAwaited() ? priceChanged : didNotGoThrough, toast.LONG);
    if (!isAwaited()) return false;
    const askedAt = Date.now();
    if (!(await ask(price))) return false;
    if (isByRate && isWithin(askedAt, HOLDS_MS)) return true;
    agreed = price;
  }
}
