import { pushTokens } from '../../kit/push.ts';
import { api, market } from '../../kit/routes.ts';

const ACCEPTED = { data: true };

market.post('users/storeDeviceToken', ({ me, body }) => {
  pushTokens(me.id).add(body.text('devicetoken'));
  return ACCEPTED;
});

// Nothing depends on these reports; tests find them among the requests seen.
api.post('announcements/:id/open', () => ACCEPTED);
market.post('store-push/opened/:id', () => ACCEPTED);
api.open.post('public/install-attribution', () => ACCEPTED);
