/*
 * Gathers how the cart's products are shipped and turns it into the part of the order that the
 * server is sent. Courier, carrier and the buyer's own picks each keep their state, and `input` is
 * derived from them on every render. useOrder puts `input` into the body it has priced, so a
 * changed choice leads to a new quote.
 */
import { compact } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import type { CheckoutAddressData } from '@/market/checkout/client/CheckoutAddressData';
import type { OrderInput } from '@/market/checkout/client/Quote';
import { addressLine } from '@/market/checkout/client/SavedAddress';
import { isDriveError, shippingMethodsFor, withDrive } from '@/market/checkout/client/shippingMethods';
import { recordedPicks } from '@/market/checkout/shipping/shippingChoices';
import { useCheckoutDrive } from '@/market/delivery/useCheckoutDrive';
import { useCheckoutShippo } from '@/market/delivery/useCheckoutShippo';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { toast } from '@/ui/toast';

export type Delivery = ReturnType<typeof useDelivery>;

/** How each product travels, and what the order is told of that. */
export function useDelivery(addressData: CheckoutAddressData) {
  const { shippingAddressId: addressId, orderdata, countryName, productData } = addressData;
  const { coUnavailable } = usePack(zibboDriveStrings);
  // A missing flag counts as goods to ship.
  const skip = addressData.digitalOnly === true;
  const addressText = compact([orderdata && addressLine(orderdata), countryName]).join(', ');
  const drive = useCheckoutDrive({ addressId, addressText, skip });
  const shippo = useCheckoutShippo({ addressId, skip });
  // The recorded picks are read on the first render alone, so later address data does not
  // overwrite what the buyer picked here.
  const [picks, setPicks] = useState(() => recordedPicks(addressData));
  // Products whose store is not found are dropped, and a store with two courier products appears
  // twice.
  const courierStoreIds = compact(drive.productIds.map((id) => drive.storeOfProduct(id)?.storeId));

  const input: OrderInput = {
    addressId,
    shippingMethods: withDrive(shippingMethodsFor(productData, picks), drive.productIds),
    driveDropoff: drive.dropoff,
    shippoChoices: shippo.payload(courierStoreIds),
  };
  // Builds on the latest picks, so two quick choices for different products are both kept.
  const pickDhl = (productId: string, code: string) => setPicks((now) => ({ ...now, [productId]: code }));

  /** Whether the order was refused because no courier comes any more: then its usual shipping is back. */
  function leaveCourier(refusal: unknown): boolean {
    // Both must hold: without a courier product there is nothing to reset, and the caller then
    // shows the refusal itself.
    const isCause = drive.productIds.length > 0 && isDriveError(refusal);
    if (isCause) {
      toast.show(coUnavailable);
      drive.reset();
    }
    return isCause;
  }

  return { isDigital: skip, leaveCourier, productData, drive, shippo, courierStoreIds, pickDhl, input };
}
