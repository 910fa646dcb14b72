import { readFailure } from '@/core/http/readFailure';
import { createAccountStore } from '@/lib/createAccountStore';
import type { OrderFile } from '@/market/product/digital/DigitalFileMeta';
import { DigitalFiles } from '@/market/product/digital/DigitalFiles';

export const NOT_PAID = 'ORDER_NOT_PAID';
export const NOT_FOUND = 'DIGITAL_FILE_NOT_FOUND';

export interface OrderFiles {
  files: OrderFile[];
  /** Why there are none. */
  code?: string;
}

/** By order. What the server has settled is not asked for again while the app runs. */
const settled = createAccountStore(() => new Map<string, OrderFiles>());

export async function loadOrderFiles(orderId: string, digitalCount: number): Promise<OrderFiles> {
  const known = settled.get();
  const result = known.get(orderId) ?? (await fetchOrderFiles(orderId));
  // The seller may still bring what a digital order lacks.
  const isWaitedFor = result.files.length < digitalCount;
  if (!isWaitedFor && (!result.code || result.code === NOT_FOUND)) known.set(orderId, result);
  return result;
}

const fetchOrderFiles = (orderId: string): Promise<OrderFiles> =>
  DigitalFiles.orderFiles(orderId).then(
    (files) => ({ files }),
    (error: unknown) => {
      const { code = '' } = readFailure(error);
      // Anything else says nothing about the files, so those that are shown stay.
      if (![NOT_PAID, NOT_FOUND].includes(code)) throw error;
      return { files: [], code };
    },
  );

export const forgetOrderFiles = (orderId: string) => settled.get().delete(orderId);
