/*
 * Registers and removes push tokens of the signed-in member. Two APIs name the field differently
 * but fill the same collection.
 */
import { pushTokens } from '../../kit/push.ts';
import { api, market } from '../../kit/routes.ts';

api.post('fcm-token', ({ me, body }) => {
  pushTokens(me.id).add(body.text('fcmToken'));
  return { data: true };
});

api.delete('fcm-token/:token', ({ me, params }) => ({ data: pushTokens(me.id).delete(params.token) }));

market.post('users/storeDeviceToken', ({ me, body }) => {
  pushTokens(me.id).add(body.text('devicetoken'));
  return { data: true };
});
