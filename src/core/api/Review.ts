import { marketApi } from '@/core/http/apiClient';
import { type Query, queryText } from '@/lib/queryText';

import { EndPoints } from './EndPoints';

/** What a seller says about a review. */
interface ReviewNote {
  productReviewId: number;
  avatar: null;
}

export const Review = {
  /** The reviews of all the seller's stores. */
  getreview: (query: Query, signal?: AbortSignal) =>
    marketApi.get(EndPoints.review + queryText(query), { signal }),
  orderReviewSeller: (reply: ReviewNote & { replyDescription: string }) =>
    marketApi.post(EndPoints.reviewReplay, reply),
  orderReportSeller: (report: ReviewNote & { reportDescription: string }) =>
    marketApi.post(EndPoints.reportReplay, report),
};
