/*
 * Checks what publishReview tells its caller when the line or the server lets it down. Three
 * outcomes are told apart: undefined for a review that counts as published, a sentence for a
 * product rated before, and an error while nobody can tell. The sandbox either drops a request, so
 * that nothing is published, or loses the answer to one that was carried out.
 */
import { Review } from '@/core/api/Review';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishReview } from './publishReview';

const sandbox = setUpSandbox();

/**
 * Title and rating stay the same throughout, so two reviews differ in their text alone.
 */
const words = (review: string) => ({ title: '', review, rating: 1, ratingScale: '1-5' as const });

/**
 * Gives one entry for each line of ava's delivered two-line orders. The ids become strings, since
 * publishReview compares them with `===`.
 */
const orderedProducts = async () =>
  (
    await sandbox.actAs<{ id: string; orderStatus: string; productOrder: { productId: number }[] }[]>(
      'ava',
      'GET',
      '/market/order/my-orders',
    )
  )
    .filter(({ orderStatus, productOrder }) => orderStatus === 'DELIVERED' && productOrder.length === 2)
    .flatMap(({ id, productOrder }) =>
      productOrder.map(({ productId }) => ({ orderId: id, productId: String(productId) })),
    );

const ALREADY = 'You have already rated this product.';

it('tells a review that was published without an answer from another one', async () => {
  await signInAs(sandbox);
  const [vase, bowl] = await orderedProducts();

  // Posted past publishReview, so nothing on this side remembers sending it.
  await Review.postReview({ ...words('From another phone'), ...vase! });
  const publishOther = () => publishReview({ ...words('From this one'), ...vase! });
  await sandbox.drop('POST review');
  await expect(publishOther()).rejects.toThrow();
  await expect(publishOther()).resolves.toBe(ALREADY);

  const publish = (review: string) => publishReview({ ...words(review), ...bowl! });
  await sandbox.lose('POST review');
  // The review is stored, but the order that would prove it cannot be read either, so the first
  // call has to throw.
  await sandbox.drop('GET order/my-orders');
  await expect(publish('Once')).rejects.toThrow();
  await sandbox.restore();
  await expect(publish('Once')).resolves.toBeUndefined();
});

it('calls no review published that was changed after the answer to the first got lost', async () => {
  await signInAs(sandbox);
  const [, bowl] = await orderedProducts();
  const publish = (review: string) => publishReview({ ...words(review), ...bowl! });
  await sandbox.lose('POST review');
  await sandbox.drop('GET order/my-orders');
  await expect(publish('Once')).rejects.toThrow();
  await sandbox.restore();
  await sandbox.drop('POST review');
  await sandbox.fail('GET products/:id');
  await expect(publish('Changed since')).rejects.toThrow();
  await expect(publish('Changed since')).resolves.toBe(ALREADY);
});

it('calls a review published whose answer got lost, also where its product is gone by now', async () => {
  await signInAs(sandbox);
  const [vase] = await orderedProducts();
  await sandbox.lose('POST review');
  // The order's line is marked as reviewed and the missing page shows no other review, which
  // together count as published.
  await sandbox.fail('GET products/:id', { status: 404 });
  await expect(publishReview({ ...words('Once'), ...vase! })).resolves.toBeUndefined();
});
