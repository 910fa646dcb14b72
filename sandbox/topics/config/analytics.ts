/*
 * Hands out numbered session ids and collects event batches for the control route to return. Both
 * open routes work without a member, in which case a batch has no memberId.
 */
import { api, control } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';

interface Batch {
  sessionId: string;
  memberId: number | undefined;
  events: unknown[];
}

const nextSessionNumber = createIds(1);
const batches = createState((): Batch[] => []);

api.open.post('analytics/session', () => ({ data: { sessionId: `session-${nextSessionNumber()}` } }));

api.open.post('analytics/events', ({ me, body }) => {
  batches().push({ sessionId: body.text('sessionId'), memberId: me?.id, events: body.list('events') });
});

control.get('analytics', batches);
