/*
 * Opens the partner product and store screens, so that callers needn't know the routes or their
 * parameters.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { navigate } from '@/navigation/navigate';

export const openAffiliateProduct = (id: string) => navigate(extraScreens.affiliateProduct, { id });

export const openAffiliateStore = (slug: string, name: string) =>
  navigate(extraScreens.affiliateStore, { slug, name });
