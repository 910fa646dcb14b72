import type { AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { generateShortLink, Link } from '@/core/links/shareLinks';
import { share } from '@/platform/share';

/** Opens the share sheet with the store's link. Closing it is not a failure. */
export async function shareStore(storeId: string, { name }: AiStoreResult, message = name): Promise<void> {
  const link = generateShortLink(Link.store, storeId);
  await share.text({ title: name, message: `${message}\n${link}` }).catch(() => undefined);
}
