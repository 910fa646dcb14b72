import { marketApi } from '@/core/http/apiClient';
import { type Query, queryText } from '@/lib/queryText';

import { EndPoints } from './EndPoints';

/** What a seller says about a review. */
interface ReviewNote {
  productReviewId: number;
  avatar: null;
}

/** What a buyer says about a product. */
export interface ProductReviewBody {
  title: string;
  review: string;
  /** 1 to 5. */
  rating: number;
  ratingScale: '1-5';
  productId: string;
  orderId: string;
}

export const Review = {
  postReview: (review: ProductReviewBody) => marketApi.post(EndPoints.review, review),
  /** The reviews of all the seller's stores. */
  getreview: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.review + queryText(query), { signal }),
  orderReviewSeller: (reply: ReviewNote & { replyDescription: string }) =>
    marketApi.post(EndPoints.reviewReplay, reply),
  orderReportSeller: (report: ReviewNote & { reportDescription: string }) =>
    marketApi.post(EndPoints.reportReplay, report),
};
