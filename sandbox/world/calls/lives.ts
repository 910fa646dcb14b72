/*
 * Runs live broadcasts: a host starts one, viewers join its media room and send gifts paid in
 * vCVQ, and viewers can be removed or muted. State is split in two: the Live record holds lasting
 * facts such as who was removed and what was given, while who is present is read from the media
 * room under the name that roomOf builds. Entry goes through watchLive, which checks before it
 * admits, and a gift goes through give, which moves the money before it records the gift. An ended
 * live keeps its record with isOver set, so its gifts can still be summed.
 */
import { sumBy } from 'es-toolkit';

import {
  admitToRoom,
  closeRoom,
  onRoomEvent,
  peopleIn,
  removeFromRoom,
  seatPretender,
  silenceInRoom,
  tellRoom,
} from '../../kit/mediaRooms.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { createIds, createState, later } from '../../kit/state.ts';
import { freeVcvq, roundAmount, transfer } from '../ledger.ts';
import { clip } from '../media.ts';
import { getMember, idOf, type Member, publicRecord } from '../members.ts';
import { notify } from '../notifications.ts';
import type { Username } from '../people.ts';
import { eitherBlocks, follows } from '../relations.ts';
import { guestOf } from './people.ts';

interface Gift {
  memberId: number;
  amount: number;
}

export interface Live {
  id: number;
  title: string | null;
  hostId: number;
  isOver: boolean;
  removed: Set<number>;
  muted: Set<number>;
  gifts: Gift[];
  /** Its host and these viewers are only pretended: they come as soon as somebody watches. */
  pretended?: { film: Parameters<typeof clip>[0]; viewers: Username[] };
}

/**
 * Callers name a gift by its id and give takes the price from here, so the caller doesn't set what
 * one costs. Ids must stay unique, because the lookup stops at the first match.
 */
export const GIFTS = [
  { id: 1, emoji: '🌹', name: 'Rose', price: 1 },
  { id: 2, emoji: '☕', name: 'Coffee', price: 5 },
  { id: 3, emoji: '🍕', name: 'Pizza', price: 10 },
  { id: 4, emoji: '🎈', name: 'Balloon', price: 25 },
  { id: 5, emoji: '🎸', name: 'Guitar', price: 50 },
  { id: 6, emoji: '🚀', name: 'Rocket', price: 200 },
  { id: 7, emoji: '💎', name: 'Diamond', price: 1000 },
  { id: 8, emoji: '👑', name: 'Crown', price: 50_000 },
];

const HOST_PERCENT = 80;
const DAILY_LIMIT = 3000;
const HOST_COMES_WITHIN_MS = 30_000;

/**
 * Ids 1 and 2 belong to the seeded lives below, so the counter must not hand them out.
 */
const nextId = createIds(3);

/**
 * Builds both Sets and the gift list anew on each call, so lives don't share them. The details are
 * spread last and win over the defaults, the null title included.
 */
function liveOf(id: number, hostId: number, details: Partial<Live>): Live {
  const fresh = { isOver: false, removed: new Set<number>(), muted: new Set<number>(), gifts: [] };
  return { ...fresh, id, title: null, hostId, ...details };
}

const lives = createState((): Live[] => [
  liveOf(1, idOf('maya'), {
    title: 'Editing tonight’s aurora, live',
    gifts: [
      { memberId: idOf('priya'), amount: 250 },
      { memberId: idOf('omar'), amount: 60 },
    ],
    pretended: { film: 'aurora', viewers: ['priya', 'omar', 'hana', 'kenji'] },
  }),
  liveOf(2, idOf('marco'), {
    title: 'Dough questions, answered',
    pretended: { film: 'campfire', viewers: ['amara', 'chloe'] },
  }),
]);

const roomOf = ({ id }: Live) => `live:${id}`;

export const livesOnAir = () => lives().filter(({ isOver }) => !isOver);

/**
 * Ended lives are found too, so a late viewer hears LIVE_ENDED from watchLive and not that the
 * live is unknown. An id that isn't a number becomes NaN, which equals nothing, and is refused as
 * not found.
 */
export const getLive = (id: string) =>
  found(
    lives().find((live) => live.id === Number(id)),
    'LIVE_NOT_FOUND',
  );

export const livesFor = (me: Member) =>
  livesOnAir()
    .filter(({ hostId, removed }) => !removed.has(me.id) && !eitherBlocks(hostId, me.id))
    .map(({ id, title, hostId }) => ({ id, title, host: publicRecord(getMember(hostId)) }));

export function endLive(live: Live): void {
  // Set before the room closes, so a departure reported while it closes finds no such live on air
  // and doesn't end it a second time.
  live.isOver = true;
  closeRoom(roomOf(live));
}

const hasHost = (live: Live) =>
  peopleIn(roomOf(live)).some(({ identity }) => identity === String(live.hostId));

export function startLive(host: Member, title: string | undefined) {
  // Ending the host's earlier lives first keeps a host to one live on air.
  for (const earlier of livesOnAir()) if (earlier.hostId === host.id) endLive(earlier);
  const live = liveOf(nextId(), host.id, { title: title ?? null });
  lives().push(live);
  for (const id of follows.to(host.id))
    notify(id, host, 'LIVE', { liveId: live.id, hostName: host.username, title });
  // A host who never reaches the room would leave an empty live on air, so it ends if they aren't
  // inside after 30 seconds.
  later(HOST_COMES_WITHIN_MS, () => hasHost(live) || endLive(live));
  return { liveId: live.id, ...admitToRoom(roomOf(live), guestOf(host, true)) };
}

function seatPretended(live: Live): void {
  // Once the host is in the room this returns at once, so the second and later viewers don't seat
  // the pretended people again.
  if (!live.pretended || hasHost(live)) return;
  const { film, viewers } = live.pretended;
  seatPretender(roomOf(live), guestOf(getMember(live.hostId), true), clip(film).url);
  for (const viewer of viewers) pretendToWatch(live, getMember(viewer));
}

export function pretendToWatch(live: Live, member: Member): void {
  seatPretender(roomOf(live), { ...guestOf(member), publishes: false }, clip('aurora').url);
}

/** The room hears it as from the service, which names the sender in the message. */
export const sayInLive = (live: Live, user: string, text: string) =>
  tellRoom(roomOf(live), '', { user, text });

export function watchLive(live: Live, member: Member) {
  // The order decides the answer: a removed member hears LIVE_KICKED even after the live is over,
  // and a blocked one gets the same LIVE_ENDED as for a finished live, so the block isn't
  // revealed.
  if (live.removed.has(member.id)) refuse(403, 'LIVE_KICKED');
  if (live.isOver || eitherBlocks(live.hostId, member.id)) refuse(410, 'LIVE_ENDED');
  if (live.hostId === member.id) refuse(409, 'LIVE_IS_YOURS');
  seatPretended(live);
  return admitToRoom(roomOf(live), { ...guestOf(member), publishes: false });
}

const givenBy = ({ gifts }: Live, memberId: number) =>
  sumBy(
    gifts.filter((gift) => gift.memberId === memberId),
    ({ amount }) => amount,
  );

/** Who gave most comes first. */
export function viewersFor(live: Live, me: Member) {
  // The publishes flag tells viewers from the host: watchLive and pretendToWatch both seat viewers
  // with it set to false.
  return peopleIn(roomOf(live))
    .filter(({ publishes }) => !publishes)
    .map(({ identity }) => {
      const member = getMember(identity);
      const { id, username, fullName, avatarUrl, verified, corvantaTeam, corvinBadge } = publicRecord(member);
      return {
        id,
        username,
        name: fullName,
        avatarUrl,
        verified,
        corvantaTeam,
        corvinBadge,
        isMe: member.id === me.id,
        iFollow: follows.has(me.id, member.id),
        followsHost: follows.has(member.id, live.hostId),
        hostFollows: follows.has(live.hostId, member.id),
        muted: live.muted.has(member.id),
        gifts: givenBy(live, member.id),
      };
    })
    .toSorted((one, other) => other.gifts - one.gifts);
}

export function removeViewer(live: Live, memberId: number): void {
  // This Set is what makes watchLive refuse a return and livesFor hide the live; putting the
  // member out of the room is a separate step.
  live.removed.add(memberId);
  removeFromRoom(roomOf(live), String(memberId));
}

export function muteViewer(live: Live, memberId: number, on: boolean): void {
  // The Set only feeds the muted flag in viewersFor and the room is told separately, so the two
  // must change together.
  if (on) live.muted.add(memberId);
  else live.muted.delete(memberId);
  silenceInRoom(roomOf(live), String(memberId), on);
}

const givenToday = (memberId: number) => sumBy(lives(), (live) => givenBy(live, memberId));

export function give(live: Live, member: Member, giftId: number, quantity: number) {
  const { emoji, name, price } = found(
    GIFTS.find(({ id }) => id === giftId),
    'GIFT_NOT_FOUND',
  );
  const amount = price * quantity;
  if (live.isOver) refuse(410, 'LIVE_ENDED');
  if (amount > freeVcvq(member.id)) refuse(400, 'INSUFFICIENT_BALANCE');
  // The new gift counts too, and exactly 3000 still passes: with 2900 given before, 100 more goes
  // through and 101 is refused.
  if (givenToday(member.id) + amount > DAILY_LIMIT) refuse(400, 'GIFT_DAILY_LIMIT');
  // The full price is the amount, and the part beyond HOST_PERCENT is the fee: two Guitars make 50
  // × 2 = 100, with a fee of 100 × 20 / 100 = 20. If this throws, the gift below isn't recorded.
  transfer(member, getMember(live.hostId), {
    kind: 'transfer',
    token: 'vCVQ',
    amount,
    fee: roundAmount((amount * (100 - HOST_PERCENT)) / 100),
    note: `${emoji} ${name}`,
  });
  live.gifts.push({ memberId: member.id, amount });
  return { balance: freeVcvq(member.id) };
}

/**
 * For the first seeded live the gifts of 250 and 60 make 310, of which 80 percent, 248, is earned.
 * The Set lists each giver once, however many gifts they sent, and the biggest total comes first.
 */
export function giftSummary(live: Live) {
  const givers = [...new Set(live.gifts.map(({ memberId }) => memberId))];
  return {
    earned: roundAmount((sumBy(live.gifts, ({ amount }) => amount) * HOST_PERCENT) / 100),
    gifts: live.gifts.length,
    top: givers
      .map((id) => ({ id, username: getMember(id).username, total: givenBy(live, id) }))
      .toSorted((one, other) => other.total - one.total),
  };
}

// A live without its host is over, however the host left.
onRoomEvent(({ room, identity, kind }) => {
  if (kind !== 'left') return;
  const live = livesOnAir().find((open) => roomOf(open) === room);
  // Without a matching live the left side is undefined, which equals no number, so a departure
  // from another kind of room, or of a mere viewer, ends nothing.
  if (live?.hostId === Number(identity)) endLive(live);
});
