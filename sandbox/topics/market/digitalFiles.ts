/*
 * Keeps the downloadable file and the book details of a listing. Each route goes through
 * ownListing, which lets in only members who may manage the store's products.
 */
import { storeFile } from '../../kit/files.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import { getListing } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { mayIn } from '../../world/market/storeTeams.ts';

function ownListing(memberId: number, productId: string) {
  const listing = getListing(productId);
  return mayIn(memberId, getStore(listing.storeId), 'products') ? listing : refuse(403, 'NOT_YOUR_PRODUCT');
}

market.get('products/:id/digital-file', ({ me, params }) => ({
  data: found(ownListing(me.id, params.id).digitalFile, 'DIGITAL_FILE_NOT_FOUND'),
}));

market.post('products/:id/digital-file', async ({ me, params, body }) => {
  const listing = ownListing(me.id, params.id);
  const file = body.file('file');
  const { name, size, type } = file;
  // The upload is awaited before the listing changes, so if storing fails the earlier file and its
  // details stay in place.
  listing.digitalFileUrl = (await storeFile(file)).url;
  listing.digitalFile = { fileName: name, size, mimeType: type, updatedAt: ago({}) };
  return { data: listing.digitalFile };
});

market.delete('products/:id/digital-file', ({ me, params }) => {
  // With the details gone, the route that reads them answers that there is no file.
  ownListing(me.id, params.id).digitalFile = undefined;
  return { success: true };
});

market.put('products/:id/book-info', ({ me, params, body }) => {
  const fields = ['author', 'publisher', 'language', 'pages', 'isbn', 'year', 'summary'];
  // Replaces the whole record: a field missing from the request becomes null and does not keep its
  // earlier value.
  ownListing(me.id, params.id).bookInfo = Object.fromEntries(
    fields.map((name) => [name, body.optional.text(name) ?? null]),
  );
  return { success: true };
});
