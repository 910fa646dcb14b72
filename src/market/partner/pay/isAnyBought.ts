import { CodedError } from '@/core/http/CodedError';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { getPack } from '@/i18n/usePack';
import { myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import { isBought } from '@/market/partner/client/PartnerOrder';

/** Rejects when nobody knows: the orders can't be read, or one of these is still being paid. */
export async function isAnyBought(orderIds: readonly string[]): Promise<boolean> {
  if (orderIds.length === 0) return false;
  const orders = (await myWalletOrders()).filter(({ id }) => orderIds.includes(id));
  if (orders.some(isBought)) return true;
  if (orders.some(({ status }) => status === 'PAYING'))
    throw new CodedError(getPack(paymentStrings).mayHaveGoneThrough);
  return false;
}
