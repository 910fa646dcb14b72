import { api } from '../../kit/routes.ts';

// @provisional Rooms hold no messages yet.
api.get('conversation/unseen-count', () => ({ data: 0 }));

api.post('conversation/private', ({ me, body }) => {
  const pair = [me.id, body.number('userId')];
  return { data: { id: Math.min(...pair) * 1000 + Math.max(...pair) } };
});
