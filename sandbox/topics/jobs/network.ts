/*
 * Lets members ask for a connection, answer a request, end a connection and list what they have. A
 * request is a row in `connections`: accepting sets its flag, while declining and ending take the
 * row away. The other member is notified of a request and of its acceptance, but not of a refusal
 * or an ending.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { getMember, type Member } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { eitherBlocks } from '../../world/relations.ts';
import { connectionBetween, connections, disconnect } from './connections.ts';
import { personRow } from './personRow.ts';

const PAGE_SIZE = 50;

api.get('corvin/connections', ({ me, query }) => {
  const page = query.optional.number('page') ?? 1;
  // The member may stand at either end of the row, whoever asked. The mapping below picks the
  // other end.
  const own = connections().filter(({ from, to, isAccepted }) => isAccepted && [from, to].includes(me.id));
  return {
    data: {
      items: own
        .slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE)
        .map(({ from, to }) => personRow(from === me.id ? to : from)),
      hasMore: own.length > page * PAGE_SIZE,
    },
  };
});

/**
 * Pending requests that came in. Those that the member sent are not among them, so nobody can
 * accept their own.
 */
const requestsTo = (memberId: number) =>
  connections().filter(({ to, isAccepted }) => to === memberId && !isAccepted);

api.get('corvin/connections/requests', ({ me }) => ({
  data: { items: requestsTo(me.id).map(({ from, message }) => ({ ...personRow(from), message })) },
}));

/**
 * The id comes from the route as text, hence `Number`. An accepted request is no longer found, so
 * accepting twice is refused.
 */
const getRequest = (me: Member, from: string) =>
  found(
    requestsTo(me.id).find((request) => request.from === Number(from)),
    'CIN_REQUEST_NOT_FOUND',
  );

function accept(me: Member, from: string) {
  const request = getRequest(me, from);
  // This is the stored row, so the change shows for both members at once.
  request.isAccepted = true;
  notify(request.from, me, 'CONNECTION_ACCEPTED', { userId: me.id });
  return { data: { ok: true } };
}

api.post('corvin/connections/:userId', ({ me, params, body }) => {
  const other = getMember(params.userId);
  if (other === me || eitherBlocks(me.id, other.id)) refuse(403, 'CIN_CONNECTION_NOT_ALLOWED');
  // An incoming request is accepted, any other row is a conflict, and no row makes a new request.
  // The acceptance must be tested first, or the conflict would catch it.
  const known = connectionBetween(me.id, other.id);
  // Two who ask each other are connected.
  if (known?.to === me.id && !known.isAccepted) return accept(me, params.userId);
  if (known) refuse(409, 'CIN_ALREADY_CONNECTED');
  connections().unshift({
    from: me.id,
    to: other.id,
    message: body.optional.text('message'),
    isAccepted: false,
  });
  notify(other.id, me, 'CONNECTION_REQUEST', { userId: me.id });
  return { data: { ok: true } };
});

api.post('corvin/connections/:userId/accept', ({ me, params }) => accept(me, params.userId));

api.post('corvin/connections/:userId/decline', ({ me, params }) => {
  // `getRequest` makes sure that there is a pending request to decline; `disconnect` alone would
  // remove an accepted connection too.
  disconnect(getRequest(me, params.userId).from, me.id);
  return { data: { ok: true } };
});

api.delete('corvin/connections/:userId', ({ me, params }) => {
  // Removes the row in whatever state it is, so this also withdraws a request that was sent. With
  // no row the answer is still `ok`.
  disconnect(me.id, Number(params.userId));
  return { data: { ok: true } };
});
