import type { Product } from '@/core/api/Product';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { reportStrings } from './reportStrings';

/** Files a report on a store or a product, tells the member how it went, and answers whether it was filed. */
export async function reportSubmit(
  send: typeof Product.reportStore,
  id: string,
  reportDescription: string,
): Promise<boolean> {
  try {
    toast.show(await send({ id: Number(id), reportDescription }));
    return true;
  } catch (error) {
    toast.show(readFailure(error).serverMessage ?? getPack(reportStrings).failed);
    return false;
  }
}
