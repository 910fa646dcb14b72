import { Review } from '@/core/api/Review';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { publishReview } from './publishReview';

const sandbox = setUpSandbox();

const words = (review: string) => ({ title: '', review, rating: 1, ratingScale: '1-5' as const });

it('tells a review that was published without an answer from that of another phone', async () => {
  await signInAs(sandbox);
  const orders = await sandbox.actAs<
    { id: string; orderStatus: string; productOrder: { productId: number }[] }[]
  >('ava', 'GET', '/market/order/my-orders');
  const [vase, bowl] = orders
    .filter(({ orderStatus, productOrder }) => orderStatus === 'DELIVERED' && productOrder.length === 2)
    .flatMap(({ id, productOrder }) =>
      productOrder.map(({ productId }) => ({ orderId: id, productId: String(productId) })),
    );

  await Review.postReview({ ...words('From another phone'), ...vase! });
  await expect(publishReview({ ...words('From this one'), ...vase! })).resolves.toBe(
    'You have already rated this product.',
  );

  const publish = (review = 'Once') => publishReview({ ...words(review), ...bowl! });
  await sandbox.lose('POST review');
  await sandbox.drop('GET order/my-orders');
  await expect(publish()).rejects.toThrow();
  await sandbox.restore();
  await expect(publish()).resolves.toBeUndefined();
  await expect(publish('Changed since')).resolves.toBe('You have already rated this product.');
});
