/*
 * Lists the requests waiting for a member and lets that member accept or reject them. Both answers
 * go through settle, which takes the request away, so it can be answered only once.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import { followRequests, follows } from '../../world/relations.ts';

// A member asks another once at a time, so the requester's id names the request.
api.get('user/follow-request/me', ({ me }) => ({
  data: { followRequests: followRequests.to(me.id).map((id) => ({ id, user: publicRecord(getMember(id)) })) },
}));

/**
 * Refuses with 404 when nothing is pending, so accept cannot create a follow nobody asked for.
 */
function settle(requesterId: number, ownerId: number) {
  if (!followRequests.has(requesterId, ownerId)) refuse(404, 'FOLLOW_REQUEST_NOT_FOUND');
  followRequests.remove(requesterId, ownerId);
}

api.put('user/follow-request/accept/:id/:notificationId', ({ me, params }) => {
  settle(Number(params.id), me.id);
  follows.add(Number(params.id), me.id);
  return { data: { accepted: true } };
});

api.delete('user/follow-request/reject/:id/:notificationId', ({ me, params }) => {
  settle(Number(params.id), me.id);
  return { data: { accepted: false } };
});
