import type { Product } from '@/core/api/Product';
import { readFailure } from '@/core/http/readFailure';
import { getPack } from '@/i18n/usePack';
import { toast } from '@/ui/toast';

import { reportStrings } from './reportStrings';

/** Files a report on a store or a product, and tells the member how it went. */
export async function reportSubmit(
  send: typeof Product.reportStore,
  id: string,
  reportDescription: string,
): Promise<void> {
  try {
    toast.show(await send({ id: Number(id), reportDescription }));
  } catch (error) {
    toast.show(readFailure(error).serverMessage ?? getPack(reportStrings).failed);
  }
}
