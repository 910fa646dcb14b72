/*
 * Supplies sample data for the two review screens: tab names and a member for the list, and three
 * ready reviews for the page that gets them as a parameter.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const by = (firstName: string, lastName: string) => ({ Profile: { firstName, lastName } });

/**
 * Only the first review has text, a date and replies, one marked deleted; the others show sparse
 * data.
 */
export const samples: RouteSamples = {
  Reviews: { pages: [['New'], ['Answered'], ['Removed']], member: 'sofia' },
  AllReviewPage: {
    params: {
      reviews: [
        {
          id: 1,
          rating: 5,
          title: 'Better than the photos',
          review: 'Arrived in two days.',
          createdAt: '2025-03-05T14:07:00.000Z',
          user: by('Liam', 'Carter'),
          ProductReplyReview: [
            { userId: 3, replyDes: 'Thank you so much!' },
            { userId: 3, replyDes: 'Posted by mistake', isDeleted: true },
          ],
        },
        { id: 2, rating: 5, title: 'A perfect gift', user: by('Diego', 'Navarro') },
        { id: 3, rating: 4, title: 'Lovely', user: by('Maya', 'Okafor') },
      ],
    },
  },
};
