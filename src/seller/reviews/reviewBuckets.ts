import { sumBy } from 'es-toolkit';

const STARS = [5, 4, 3, 2, 1];

/** Rounded to `digits` decimals, without trailing zeros. What is no number counts as 0. */
export function formatNumber(value: number, digits = 1): number {
  if (Number.isNaN(value)) return 0;
  const scale = 10 ** digits;
  return Math.round(value * scale) / scale;
}

/** How the ratings spread over the stars. One that is no whole star counts nowhere. */
export function bucketReviews(reviews: readonly { rating: unknown }[]) {
  const buckets = STARS.map((star) => ({
    id: `rate-${star}`,
    star,
    count: reviews.filter(({ rating }) => rating === star).length,
  }));
  const total = sumBy(buckets, ({ count }) => count);
  const average = sumBy(buckets, ({ star, count }) => star * count) / total;
  return {
    average: formatNumber(average),
    fullStars: formatNumber(average, 0),
    buckets: buckets.map((bucket) => ({
      ...bucket,
      progress: formatNumber((bucket.count / total) * 100, 0),
    })),
  };
}
