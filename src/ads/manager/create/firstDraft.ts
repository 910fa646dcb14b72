/*
 * Builds the draft the form opens with, from a product, from a post or empty. Whatever the source
 * does not supply comes from EMPTY_DRAFT, so budget and bid still have to be typed. Only the
 * product path makes a request and can fail.
 */
import type { AdMedium } from '@/ads/delivery/AdItem';
import type { PromotePost } from '@/ads/manager/PromotePost';
import { Product } from '@/core/api/Product';
import { readRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { pictureOf } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';

import { type CampaignDraft, EMPTY_DRAFT } from './campaignDraft';

async function draftOfProduct(productId: Id): Promise<CampaignDraft> {
  // Its owner is no visitor who counts.
  const answer = await Product.productDetails(String(productId), { action: false });
  const product = readProduct(readRecord(answer).productDetails);
  // Throwing makes the caller's load fail, instead of opening a form that has silently lost its
  // product.
  if (!product) throw new Error('The product cannot be read');
  const url = pictureOf(product);
  // Without a picture the media stay empty, and the member has to add some before the last step
  // lets them go on.
  const media: AdMedium[] = url ? [{ url, mimetype: 'image/jpeg', thumbnail: url }] : [];
  return {
    ...EMPTY_DRAFT,
    name: product.name,
    objective: 'sales',
    placements: ['marketplace'],
    media,
    headline: product.name,
    body: product.description ?? '',
    destinationType: 'product',
    destination: product.id,
  };
}

/** What the form begins with: nothing, a post or a product. */
export async function firstDraft(promotePost?: PromotePost, productId?: Id): Promise<CampaignDraft> {
  // A product wins when both are given, and the post is then ignored.
  if (productId) return draftOfProduct(productId);
  if (!promotePost) return EMPTY_DRAFT;
  const { id, text, media } = promotePost;
  return { ...EMPTY_DRAFT, media, body: text, destinationType: 'post', destination: id, postId: id };
}
