/*
 * Lists the follow requests a member has received and settles them. Accepting and rejecting both
 * take the request away first, and only accepting goes on to add the follow and notify the
 * requester.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { followRequests, follows } from '../../world/relations.ts';

// A member has one request at most from each other member, so the requester's id names it.
function takeRequest(requestId: string, memberId: number): number {
  const requester = Number(requestId);
  // Checked before anything is removed or added, so a request already settled gets a 404 and
  // cannot create a follow or a second notification.
  if (!followRequests.has(requester, memberId)) refuse(404, 'MODEL_NOT_FOUND');
  followRequests.remove(requester, memberId);
  return requester;
}

api.get('user/follow-request/me', ({ me }) => ({
  data: { followRequests: followRequests.to(me.id).map((id) => ({ id, user: publicRecord(getMember(id)) })) },
}));

api.put('user/follow-request/accept/:id/:notificationId', ({ me, params }) => {
  const requester = takeRequest(params.id, me.id);
  follows.add(requester, me.id);
  notify(requester, me, 'FOLLOW_ACCEPTED', { userId: me.id });
  return { data: true };
});

api.delete('user/follow-request/reject/:id/:notificationId', ({ me, params }) => {
  takeRequest(params.id, me.id);
  return { data: true };
});
