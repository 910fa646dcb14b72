import { openWebUrl } from '@/core/openWebUrl';
import { toast } from '@/ui/toast';

import { fetchOutboundUrl } from './partnerShopsApi';
import { partnerTexts } from './partnerTexts';

/** Opens the product outside the app. An answer without an address is no failure. */
export async function openPartnerProduct(productId: string): Promise<void> {
  const succeeded = await fetchOutboundUrl(productId).then(
    (url) => url === undefined || openWebUrl(url),
    () => false,
  );
  if (!succeeded) toast.show(partnerTexts.unavailable);
}
