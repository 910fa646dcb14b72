/*
 * Builds a finished AI-made store with the same wording each time, for whatever photos the seller
 * supplies. generatedStore pairs its three physical goods with the photos by position, adds a
 * digital guide that carries an illustration instead, and checks the suggested names against the
 * stores that exist at that moment. Pictures that count as the image model's work pass through
 * byImageModel, while the seller's own photos keep their plain address.
 */
import type { AiNameIdea, AiStoreProduct, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';

import type { PhotoName, ProductName } from '../../media/catalogue.ts';
import { categoryNamed } from '../market/categories.ts';
import { stores } from '../market/stores.ts';
import { photo, productPhoto, storeArt } from '../media.ts';

/** The app tells a picture of the image model by its address. */
export const byImageModel = (url: string, version = 1) => `${url}?v=aistore_ai_${version}`;

/**
 * The first of these is also the name generatedStore gives the store. Availability is worked out
 * on each call, not stored here.
 */
const NAMES = ['Luna & Clay', 'The Slow Kiln', 'Terra Ceramics', 'Hearth Studio'];

/**
 * Case and outer spaces are ignored in the comparison, so ' luna & clay ' clashes with a store
 * called 'Luna & Clay', but the name is returned exactly as it was given. A deleted store frees
 * its name.
 */
export function nameIdea(name: string): AiNameIdea {
  const isTaken = stores().some(
    (store) => !store.isDeleted && store.name.toLowerCase() === name.trim().toLowerCase(),
  );
  return { name, available: !isTaken };
}

/**
 * The fields are spread last, so anything passed in replaces the default above it.
 */
const product = (id: string, fields: Partial<AiStoreProduct>): AiStoreProduct => ({
  id,
  name: '',
  description: '',
  price: 0,
  currency: 'EURO',
  categoryId: null,
  kind: 'physical',
  condition: 'New',
  variants: [],
  stock: 10,
  sourcePhotoUrl: null,
  photoUrl: null,
  photoEnhanced: false,
  illustrationUrl: null,
  illustrationPrompt: '',
  publishedProductId: null,
  removed: false,
  ...fields,
});

/**
 * The order matters, because generatedStore matches photos to goods by index. The key serves both
 * as the product's id and as the name of its picture in cataloguePhotos.
 */
const GOODS: [ProductName, Partial<AiStoreProduct>][] = [
  [
    'mug',
    {
      name: 'Morning mug',
      description: 'A wide stoneware mug that keeps both hands warm.',
      price: 24,
      variants: [{ name: 'Glaze', values: ['Oat', 'Slate', 'Moss'] }],
    },
  ],
  ['vase', { name: 'Tall terracotta vase', description: 'Unglazed outside, sealed inside.', price: 48 }],
  ['teapot', { name: 'Two-cup teapot', description: 'Pours without a drip.', price: 62, stock: 4 }],
];

const GUIDE = product('guide', {
  name: 'Glazing at home, a guide',
  description: 'Forty pages on colour, kilns and patience.',
  price: 9,
  kind: 'digital',
  stock: 999,
  illustrationPrompt: 'A notebook beside three glaze samples',
});

const GUIDE_PICTURE: PhotoName = 'lavender-field';

/** A believable store. Its goods show the seller's photos, which a shop made from answers alone doesn't have. */
export function generatedStore(photoUrls: readonly string[]): AiStoreResult {
  const art = storeArt('terra-ceramics');
  const goods = GOODS.map(([id, fields], index) => {
    // Given two photos, the mug and the vase get them and the teapot gets null. Photos beyond the
    // third are ignored.
    const url = photoUrls[index] ?? null;
    return product(id, { ...fields, sourcePhotoUrl: url, photoUrl: url });
  });
  const { id, name } = categoryNamed('Kitchen');
  return {
    name: 'Luna & Clay',
    names: NAMES.map(nameIdea),
    tagline: 'Stoneware for slow mornings',
    description:
      'Luna & Clay makes mugs, vases and teapots by hand in a small studio. Every piece is thrown, glazed and fired in small batches, so no two are alike.',
    logo: { url: byImageModel(art.logoUrl), aiGenerated: true },
    cover: { url: byImageModel(art.bannerUrl), aiGenerated: true },
    categoryId: id,
    categoryLabel: name,
    storeType: 'physical',
    products: [...goods, { ...GUIDE, illustrationUrl: byImageModel(photo(GUIDE_PICTURE).url) }],
    policies: {
      shipping: 'We ship within three working days, wrapped in recycled paper.',
      returns: 'Send it back within 14 days if it is not for you.',
      faq: [
        { q: 'Is it safe in the dishwasher?', a: 'Yes, every glaze is.' },
        { q: 'Do you take custom orders?', a: 'Write to us, we love them.' },
      ],
    },
    launch: {
      fennikPost: 'Luna & Clay is open! Mugs, vases and teapots for slow mornings.',
      pushTitle: 'Luna & Clay is open',
      pushBody: 'Come and see the first batch, fresh from the kiln.',
      videoPrompt: 'A mug turns slowly in warm morning light',
    },
  };
}

/**
 * The addresses come in the order of GOODS, so passing this list to generatedStore gives each
 * product its own picture.
 */
export const cataloguePhotos = () => GOODS.map(([name]) => productPhoto(name).url);
