/*
 * Lists fixed announcements and remembers for each member which ones were opened. The opened flag
 * is not stored on the announcement but worked out from the member's set at each listing.
 */
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';

const ANNOUNCEMENTS = [
  {
    id: 1,
    title: 'Gift cards are here',
    message:
      'Treat someone straight from your balance. Pick a card at https://corvanta.example/wallet/gift-cards and read the terms first (https://corvanta.example/terms-of-use/).',
  },
  {
    id: 2,
    title: 'Tell us what you think',
    message: 'Six questions, two minutes, and vCVQ for your answers: https://corvanta.example/survey',
  },
];

const openedIds = createMemberState(() => new Set<number>());

api.get('announcement', ({ me }) => ({
  data: { items: ANNOUNCEMENTS.map((item) => ({ ...item, opened: openedIds(me.id).has(item.id) })) },
}));

api.post('announcement/:id/opened', ({ me, params }) => {
  // The path gives text while the announcements have numeric ids, so "2" must become 2 for the
  // lookup to match.
  openedIds(me.id).add(Number(params.id));
  return { data: true };
});
