/*
 * Starts and ends follows and blocks between the viewer and another member. Following a private
 * account files a request instead, which its owner still has to accept.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { block, blocks, eitherBlocks, followRequests, follows } from '../../world/relations.ts';

api.post('user/follow/:id', ({ me, params }) => {
  const { id, isPrivate } = getMember(params.id);
  // A block in either direction is enough to refuse.
  if (id === me.id || eitherBlocks(me.id, id)) refuse(403, 'FOLLOW_NOT_ALLOWED');
  if (follows.has(me.id, id)) refuse(400, 'FOLLOWED');
  (isPrivate ? followRequests : follows).add(me.id, id);
  // The type tells the receiver whether there is something to answer.
  notify(id, me, isPrivate ? 'FOLLOW_REQUEST' : 'FOLLOW_USER');
  return { data: { requested: Boolean(isPrivate) } };
});

api.delete('user/follow/:id', ({ me, params }) => {
  const { id } = getMember(params.id);
  follows.remove(me.id, id);
  // Also withdraws a pending request, so one call undoes either outcome of following.
  followRequests.remove(me.id, id);
  return { data: { followed: false } };
});

api.post('user/block/:id', ({ me, params }) => {
  const { id } = getMember(params.id);
  if (id === me.id) refuse(400, 'CANNOT_BLOCK_YOURSELF');
  block(me.id, id);
  return { data: { blocked: true } };
});

api.delete('user/block/:id', ({ me, params }) => {
  // Lifts only the viewer's own block; no follow is restored here.
  blocks.remove(me.id, getMember(params.id).id);
  return { data: { blocked: false } };
});
