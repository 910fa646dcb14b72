/*
 * Quotes parcel rates for a cart, sells and prints carrier labels for a store's orders, and prints
 * the marketplace's own label. The carrier routes reach a parcel through soldParcel, which checks
 * the member against the order's store before looking it up. The marketplace label needs no
 * parcel, only the addresses of the store and the buyer.
 */
import { uniq } from 'es-toolkit';

import { pdfOf } from '../../kit/pdf.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { control, market } from '../../kit/routes.ts';
import {
  buyLabel,
  carriersFault,
  labelViewOf,
  parcelFor,
  ratesOf,
} from '../../world/market/carrierParcels.ts';
import { carts } from '../../world/market/carts.ts';
import { shippingKindOf } from '../../world/market/delivery.ts';
import { getOrder } from '../../world/market/orders.ts';
import { getListing } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { storeWith } from '../../world/market/storeTeams.ts';

// For the stores in the member's cart.
market.get('shipment/shippo/quote', ({ me }) => {
  const shipped = carts(me.id).map(({ productId }) => getListing(productId));
  // Listings without a shipping kind need no parcel and are left out. Three lines from two stores
  // give two ids, so each store is quoted once.
  const storeIds = uniq(shipped.filter(shippingKindOf).map(({ storeId }) => storeId));
  const stores = storeIds.map((storeId) => {
    // The first rate is the one proposed. A store without rates has no proposal, and the filter
    // below removes it.
    const options = ratesOf(storeId);
    return { storeId, storeName: getStore(storeId).name, proposedKey: options[0]?.key, options };
  });
  return { available: true, env: 'live', stores: stores.filter(({ options }) => options.length > 0) };
});

function soldParcel(memberId: number, orderId: string) {
  // Called for its check alone; the store it returns is not used here.
  storeWith(memberId, getOrder(orderId).storeId, 'orders');
  return found(parcelFor(orderId), 'SHIPPO_SHIPMENT_NOT_FOUND');
}

market.get('shipment/shippo/order/:id', ({ me, params }) => labelViewOf(soldParcel(me.id, params.id)));

market.post('shipment/shippo/order/:id/label', ({ me, params, body }) => {
  const parcel = soldParcel(me.id, params.id);
  buyLabel(parcel, body.optional.text('key') ?? '', me.id);
  // Viewed after the purchase, so that the answer reflects what buying changed on the parcel.
  return labelViewOf(parcel);
});

market.get('shipment/shippo/order/:id/label.pdf', ({ me, params }) => {
  // A parcel can exist before its label is bought, and until then there is nothing to print.
  const { carrier, service, trackingNumber } = found(soldParcel(me.id, params.id).label, 'LABEL_UNAVAILABLE');
  const { address } = getOrder(params.id);
  const to = [`${address?.firstName} ${address?.lastName}`, address?.address, address?.city].map(String);
  return pdfOf([`${carrier} ${service}`, trackingNumber, ...to]);
});

/**
 * The ampersand must go first, or it would escape the entities that the other steps write. As it
 * is, <b> becomes &lt;b&gt; and not &amp;lt;b&amp;gt;.
 */
const escaped = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;').replaceAll('"', '&quot;');

// The marketplace's own label: a page to print.
market.get('shipment/label/:id', ({ me, params }) => {
  const { storeId, address, orderNumber } = getOrder(params.id);
  const { name, StoreAddress: origin } = storeWith(me.id, storeId, 'orders');
  // Both addresses are checked before the page is built, each with its own code, so the seller can
  // tell which one is missing.
  if (!origin) refuse(400, 'ORIGIN_ADDRESS_MISSING');
  if (!address) refuse(400, 'DELIVERY_ADDRESS_MISSING');
  // The keys are printed as headings, and their order here is the order on the page.
  const blocks = {
    From: [name, origin.address, `${origin.PostalCode} ${origin.city}`, origin.country],
    To: [
      `${address.firstName} ${address.lastName}`,
      address.address,
      `${address.PostalCode} ${address.city}`,
      address.countryCode ?? '',
    ],
  };
  // Names and addresses are free text, so each line is escaped before the lines are joined;
  // escaping afterwards would turn the line breaks into visible text.
  const sections = Object.entries(blocks).map(
    ([title, lines]) => `<h2>${title}</h2><p>${lines.map(escaped).join('<br>')}</p>`,
  );
  const page = `<!doctype html><html><head><meta charset="utf-8"><meta name="viewport" content="width=device-width">
<title>Order ${orderNumber}</title><style>body{font:18px sans-serif;margin:24px;color:#111;background:#fff}h2{font-size:13px;margin:24px 0 4px;text-transform:uppercase}p{margin:0;line-height:1.5}</style></head>
<body><h1>Order ${orderNumber}</h1>${sections.join('')}</body></html>`;
  return new Response(page, { headers: { 'Content-Type': 'text/html; charset=utf-8' } });
});

// { staysUnshipped: true }: the next labels are bought, but their orders don't count as shipped.
control.post('carriers', ({ body }) => Object.assign(carriersFault(), body.raw));
