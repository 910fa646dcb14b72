import { CodedError } from '@/core/http/CodedError';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { keepLooking } from '@/core/sending/keepLooking';
import { getPack } from '@/i18n/usePack';
import { myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import { isBought } from '@/market/partner/client/PartnerOrder';

import { lastTryOf } from './payTries';

/**
 * Rejects when nobody knows: the orders can't be read, or one of these is still being paid. Takes its time while a slow server
 * may come to one of them.
 */
export async function isAnyBought(orderIds: readonly string[]): Promise<boolean> {
  if (orderIds.length === 0) return false;
  async function findBought() {
    const orders = (await myWalletOrders()).filter(({ id }) => orderIds.includes(id));
    const bought = orders.find(isBought);
    if (!bought && orders.some(({ status }) => status === 'PAYING'))
      throw new CodedError(getPack(paymentStrings).mayHaveGoneThrough);
    return bought;
  }
  return (await keepLooking(findBought, await lastTryOf(orderIds))) !== undefined;
}
