/*
 * Manages who works in a store and what they get to see of its sales, orders and customers. A team
 * is the set of seats in one shared list that carry the store's id; the owner is known from the
 * store itself and is added to the answer separately. Most handlers pass through storeWith with
 * the area they need, while adding and removing also compare roles. The last routes narrow the
 * orders the caller may see down to one buyer.
 */
import { matches } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { orderForBuyer, orderForSeller } from '../../world/market/orderViews.ts';
import { getStore, statusOf, stores } from '../../world/market/stores.ts';
import { ordersShownTo, personOf, salesReport } from '../../world/market/storeSales.ts';
import {
  nextTeamSeatId,
  roleIn,
  storesWith,
  storeTeams,
  storeWith,
  type TeamSeat,
  teamSeatOf,
} from '../../world/market/storeTeams.ts';
import { activeMembers, findMember } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';

const MOST_FOUND = 8;
const NOT_ALLOWED = 'NOT_ALLOWED';

const seatFor = ({ id, memberId, role }: TeamSeat) => ({ id, ...personOf(memberId), role });

/**
 * The id is the seat's own, even where the route calls it memberId. Matching the store as well
 * keeps a seat of one store from being reached through another store's address.
 */
function seatIn(storeId: number, id: string): TeamSeat {
  return found(storeTeams().find((seat) => seat.storeId === storeId && String(seat.id) === id));
}

market.get('store-team/mine', ({ me }) => ({
  items: stores().flatMap((store) => {
    // A deleted store counts as having no seat, and the empty array below makes flatMap drop it.
    const seat = store.isDeleted ? undefined : teamSeatOf(me.id, store.id);
    const { id: storeId, name, avatar, acceptedToken, isverifyByAdmin } = store;
    return seat
      ? { storeId, name, avatar, role: seat.role, status: statusOf(store), acceptedToken, isverifyByAdmin }
      : [];
  }),
}));

market.get('store-team/:id', ({ me, params }) => {
  const store = storeWith(me.id, params.id, 'customers');
  return {
    store: { id: store.id, name: store.name },
    myRole: roleIn(me.id, store),
    myMemberId: teamSeatOf(me.id, store.id)?.id,
    owner: { ...personOf(store.userId), role: 'OWNER' },
    members: storeTeams()
      .filter(({ storeId }) => storeId === store.id)
      .map(seatFor),
  };
});

// The caller and the owner are filtered out before the cut, so they don't use up places among the
// results. People already on the team can still show up; adding them is refused later.
market.get('store-team/:id/search-users', ({ me, params, query }) => {
  const store = storeWith(me.id, params.id, 'team');
  return {
    items: activeMembers()
      .filter(({ id }) => id !== me.id && id !== store.userId)
      .filter(({ username, fullName }) => matches(query.text('q'), username, fullName))
      .slice(0, MOST_FOUND)
      .map(({ id }) => personOf(id)),
  };
});

market.post('store-team/:id', ({ me, params, body }) => {
  const store = storeWith(me.id, params.id, 'team');
  const role = body.oneOf('role', ['MANAGER', 'SELLER']);
  // The 'team' area alone isn't enough to appoint managers: a manager may add a SELLER, but
  // MANAGER takes the owner.
  if (role === 'MANAGER' && roleIn(me.id, store) !== 'OWNER') refuse(403, NOT_ALLOWED);
  // A userId wins; the username is read only when there is none.
  const member = findMember(body.optional.number('userId') ?? body.text('username'));
  if (!member) refuse(404, 'USER_NOT_FOUND');
  // The owner is refused here too, even when a manager does the adding, since the owner stands
  // outside the seats.
  if ([me.id, store.userId].includes(member.id)) refuse(400, 'CANNOT_ADD_SELF');
  if (teamSeatOf(member.id, store.id)) refuse(409, 'ALREADY_MEMBER');
  const seat = { id: nextTeamSeatId(), storeId: store.id, memberId: member.id, role };
  storeTeams().push(seat);
  notify(member.id, null, 'STORE_TEAM');
  return seatFor(seat);
});

market.put('store-team/:id/:memberId', ({ me, params, body }) => {
  // Changing a role asks for the 'store' area, where adding a person asks for 'team'.
  const { id } = storeWith(me.id, params.id, 'store');
  const seat = seatIn(id, params.memberId);
  seat.role = body.oneOf('role', ['MANAGER', 'SELLER']);
  return seatFor(seat);
});

market.delete('store-team/:id/:memberId', ({ me, params }) => {
  // No area is asked for here, because members may give up their own seat whatever their role. The
  // role rules below decide the rest.
  const store = getStore(params.id);
  const seat = seatIn(store.id, params.memberId);
  const role = roleIn(me.id, store);
  // An owner may remove anyone seated and a manager may remove sellers. A manager who targets
  // another manager gets 403, but removing their own seat passes the next check.
  const mayRemove = role === 'OWNER' || (role === 'MANAGER' && seat.role === 'SELLER');
  if (!mayRemove && seat.memberId !== me.id) refuse(403, NOT_ALLOWED);
  // This works because seatIn returned the very object held in the list. With a copy, indexOf
  // would give -1 and splice would take out the last seat instead.
  storeTeams().splice(storeTeams().indexOf(seat), 1);
  return { ok: true };
});

market.get('store-team/:id/sales', ({ me, params, query }) =>
  salesReport(me.id, storeWith(me.id, params.id, 'orders'), query.number('days')),
);

// The qty counts order lines, not pieces: two lines of three pieces each give 2. It comes after
// the spread, so it wins over a field of the same name.
market.get('store-team/:id/customers/:userId', ({ me, params }) => ({
  orders: ordersShownTo(me.id, storeWith(me.id, params.id, 'customers'))
    .filter(({ buyerId }) => String(buyerId) === params.userId)
    .map((order) => ({ ...orderForBuyer(order), qty: order.lines.length })),
}));

/** What somebody ordered, in every store whose orders the caller may see. */
market.get('order/buyer/:id', ({ me, params }) => ({
  orderData: storesWith(me.id, 'orders')
    .flatMap((store) => ordersShownTo(me.id, store))
    .filter(({ buyerId }) => String(buyerId) === params.id)
    .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))
    .map(orderForSeller),
}));
