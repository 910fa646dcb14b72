/*
 * Holds the texts around a product: choosing and buying, reviews, book details, payment methods,
 * search and push packs. English has the full set, while Italian words only the four payment
 * texts.
 */
import { definePack } from '@/i18n/definePack';

/**
 * `{n}` and `{total}` are places for numbers, as in "Picture 2 of 5". A translation may move them
 * within the sentence but must keep their names.
 */
export const productStrings = definePack({
  en: {
    color: 'Color', size: 'Size', quantity: 'Quantity', decrease: 'Decrease quantity', increase: 'Increase quantity', payWith: 'Pay with',
    inStock: 'In stock', fewLeft: 'Only {n} left', description: 'Description', reviews: 'Reviews', noReviews: 'No reviews yet.',
    related: 'You may also like', notOnSale: 'This item is not on sale right now.', visitStore: 'Visit the store', reportProduct: 'Report product', picture: 'Picture {n} of {total}',
    bookDetails: 'Book details', author: 'Author', publisher: 'Publisher', language: 'Language', pages: 'Pages', year: 'Year', isbn: 'ISBN', download: 'Download',
    payMethods: 'Accepted payment methods', sepaTransfer: 'SEPA transfer', giftCard: 'Gift card', payIn3: 'Pay in 3 interest-free instalments with Klarna',
    searchProduct: 'Search products', allProducts: 'All products',
    duravBuyForStore: 'Buy for your store', duravNoStore: 'Open a Zibbo store to send push notifications to your customers',
    duravCancel: 'Cancel', duravOpenStore: 'Open a store', duravChooseStore: 'Choose the store', duravErrGeneric: 'Something went wrong. Try again.',
    duravFromStorePanel: 'Push packs are bought from your store’s push panel.',
  },
  it: {
    payMethods: 'Metodi di pagamento accettati', sepaTransfer: 'Bonifico SEPA', giftCard: 'Gift card', payIn3: 'Paga in 3 rate senza interessi con Klarna',
  },
});
