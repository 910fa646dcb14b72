/*
 * Collects reports about users, posts, comments and group chats in one shared list. The path gives
 * the kind, and for group chats the reported id comes from the body instead. Each request adds an
 * entry, repeated ones included.
 */
import { api } from '../../kit/routes.ts';
import { createState } from '../../kit/state.ts';

const reports = createState((): { kind: string; id: string; memberId: number; reason: string }[] => []);

const RECEIVED = { message: 'Thank you. Our moderators will look at your report.' };

for (const kind of ['user', 'post', 'comment'] as const) {
  api.post(`report/${kind}/:id`, ({ me, params, body }) => {
    reports().push({
      kind,
      id: params.id,
      memberId: me.id,
      reason: `${body.text('category')}: ${body.text('reason')}`,
    });
    return RECEIVED;
  });
}

api.post('report/group-chats', ({ me, body }) => {
  reports().push({ kind: 'group', id: body.text('roomId'), memberId: me.id, reason: body.text('reason') });
  return RECEIVED;
});
