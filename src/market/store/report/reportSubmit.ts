import type { Product } from '@/core/api/Product';
import { toast } from '@/ui/toast';

/** Files a report on a store or a product, and shows the server's answer. */
export async function reportSubmit(send: typeof Product.reportStore, id: string, reportDescription: string) {
  toast.show(await send({ id: Number(id), reportDescription }));
}
