/*
 * Lets a parent supervise a child's account. A parent draws a short-lived code, the child joins
 * with it, and the link made from the two is what the other routes look up. Codes are kept here,
 * while links, looks, contact requests and contacts belong to the world module. Routes that show
 * or change a child's affairs pass through getChild first, which wants an active link, and the
 * child can read the looks noted along the way in the access log.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { scatter } from '../../kit/seeding.ts';
import { createIds, createState } from '../../kit/state.ts';
import { fromNow, now } from '../../kit/time.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { kindOf, othersIn } from '../../world/chat/Room.ts';
import { getRoom, messagesFor, roomsOf } from '../../world/chat/rooms.ts';
import {
  activeLink,
  contactRequests,
  contacts,
  link,
  looks,
  noteLook,
  parentLinks,
  setContact,
  unlink,
} from '../../world/family/supervision.ts';
import { followersOf, followingsOf } from '../../world/follows.ts';
import { findMember, getMember, type Member } from '../../world/members.ts';
import { posts } from '../../world/posts.ts';

const CODE_MINUTES = 15;
const CODES_PER_HOUR = 5;
const MAX_PARENTS = 2;
const ADULT_AGE = 18;
const MAX_AGE = 120;
const PAGE_SIZE = 50;
const WEEK_MS = 7 * 24 * 3_600_000;
/**
 * Has no I, O, 0 or 1. Letters must stay upper case, because joining turns the typed code into
 * upper case before comparing.
 */
const LETTERS = 'ABCDEFGHJKLMNPQRSTUVWXYZ23456789';

interface Code {
  code: string;
  parentId: number;
  /**
   * Worked out once, when the code is drawn, and handed to the link on joining; the birth date
   * itself is not kept.
   */
  age: number;
  /**
   * Compared as text with now() and fromNow(), so it must keep their format.
   */
  expiresAt: string;
}

const codes = createState((): Code[] => []);
const nextCode = createIds(1);

const account = (id: number) => ({ id, username: getMember(id).username });
/**
 * Links count here whatever their status, so a waiting or disputed one also makes its holder a
 * parent. The same goes for parentsOf.
 */
const isParent = ({ id }: Member) => parentLinks().some(({ parentId }) => parentId === id);
const parentsOf = ({ id }: Member) => parentLinks().filter(({ childId }) => childId === id);

/**
 * Full years on the given day. For 2012-09-01 seen on 10 June 2025, 2025 - 2012 is 13, less 1 for
 * the birthday still to come, so 12. A date in the future gives a negative age and is refused like
 * a malformed one, and so is an age of 120 or more.
 */
function ageOn(today: Date, birthDate: string): number {
  const [year = 0, month = 0, day = 0] = birthDate.split('-').map(Number);
  const isReal = /^\d{4}-\d{2}-\d{2}$/.test(birthDate) && !Number.isNaN(Date.parse(birthDate));
  // Date counts months from 0, hence the month less one. The birthday itself already counts as
  // reached.
  const hadBirthday = today >= new Date(today.getFullYear(), month - 1, day);
  const age = today.getFullYear() - year - (hadBirthday ? 0 : 1);
  return isReal && age >= 0 && age < MAX_AGE ? age : refuse(400, 'FAMILY_BIRTHDATE_INVALID');
}

// Both lists hold links of any status, so a client can show one that is not active yet. pendingOf
// is defined further down, which works because the handler runs only after the module has loaded.
api.get('family/me', ({ me }) => ({
  data: {
    children: parentLinks()
      .filter(({ parentId }) => parentId === me.id)
      .map(({ id, childId, age, status }) => ({
        linkId: id,
        child: account(childId),
        age,
        status,
        pendingRequests: pendingOf(childId).length,
      })),
    supervisedBy: parentsOf(me).map(({ id, parentId, status }) => ({
      linkId: id,
      parent: account(parentId),
      status,
    })),
  },
}));

api.post('family/codes', ({ me, body }) => {
  const age = ageOn(new Date(), body.optional.text('childBirthDate') ?? '');
  if (age >= ADULT_AGE) refuse(400, 'FAMILY_CHILD_NOT_MINOR');
  if (!body.optional.flag('declaration')) refuse(400, 'FAMILY_DECLARATION_REQUIRED');
  if (parentsOf(me).length > 0 || me.isMinor) refuse(403, 'FAMILY_SUPERVISED_CANNOT_BE_PARENT');
  // An unused code expires 15 minutes after it is drawn, so one drawn within the last hour expires
  // later than 45 minutes ago. At 12:00 the bound is 11:15: a code drawn at 11:05 ran until 11:20
  // and counts, one drawn at 10:55 ran until 11:10 and does not.
  const hourAhead = fromNow({ minutes: CODE_MINUTES - 60 });
  const recent = codes().filter(({ parentId, expiresAt }) => parentId === me.id && expiresAt > hourAhead);
  if (recent.length >= CODES_PER_HOUR) refuse(429, 'FAMILY_TOO_MANY_CODES');

  const id = nextCode();
  // The id and the place both go into the seed text, so each position of each code draws from a
  // text of its own.
  const code = Array.from({ length: 8 }, (_, place) =>
    LETTERS.charAt(scatter(`family code ${id}, ${place}`, 0, LETTERS.length - 1)),
  ).join('');
  codes().push({ code, parentId: me.id, age, expiresAt: fromNow({ minutes: CODE_MINUTES }) });
  return {
    data: { code, link: `https://corvanta.example/family?code=${code}`, expiresInMin: CODE_MINUTES },
  };
});

api.post('family/join', ({ me, body }) => {
  const typed = body.text('code').trim().toUpperCase();
  // An expired code and an unknown one get the same answer.
  const known = codes().find(({ code, expiresAt }) => code === typed && expiresAt > now());
  if (!known) return refuse(400, 'FAMILY_CODE_INVALID');
  const parents = parentsOf(me);
  if (known.parentId === me.id) refuse(400, 'FAMILY_SELF_LINK');
  if (isParent(me)) refuse(409, 'FAMILY_PARENT_CANNOT_BE_CHILD');
  if (parents.some(({ parentId }) => parentId === known.parentId)) refuse(409, 'FAMILY_ALREADY_LINKED');
  if (parents.length >= MAX_PARENTS) refuse(409, 'FAMILY_MAX_PARENTS');
  link({ parentId: known.parentId, childId: me.id, age: known.age });
  // Makes the code work once: the search above wants an expiry strictly later than now.
  known.expiresAt = now();
  return { data: { ok: true } };
});

/**
 * An id that is no number becomes NaN, which equals no link id, so it ends as not found.
 */
const getLink = (id: string) => found(parentLinks().find((known) => known.id === Number(id)));

api.post('family/links/:id/end', ({ me, params }) => {
  const known = getLink(params.id);
  if (known.parentId !== me.id) refuse(403, 'FAMILY_NOT_PARENT');
  unlink(known);
  return { data: { ok: true } };
});

api.post('family/links/:id/dispute', ({ me, params }) => {
  const known = getLink(params.id);
  if (known.childId !== me.id) refuse(403, 'FORBIDDEN');
  // The link stays in the list, so it still counts towards the two parents a child may have, and
  // it turns up again among the parent's waiting items.
  known.status = 'disputed';
  return { data: { ok: true } };
});

showWaiting((me) =>
  parentLinks()
    .filter(({ parentId, status }) => parentId === me.id && status !== 'active')
    .map((known) => ({
      title: `Link to @${getMember(known.childId).username}, ${known.status}`,
      answers: {
        'Verify the parent': () => (known.status = 'active'),
        'End the link': () => unlink(known),
      },
    })),
);

const logOf = (childId: number) =>
  looks()
    .filter((look) => look.childId === childId)
    .map(({ parentId, action, createdAt }) => ({
      createdAt,
      username: getMember(parentId).username,
      action,
    }));

api.get('family/me/access-log', ({ me }) => ({ data: logOf(me.id) }));

/**
 * The gate for a child's data. An unknown member and one without an active link to the caller get
 * the same refusal. Call it before noteLook, so that a refused request leaves no entry in the log.
 */
function getChild(me: Member, id: string | number): Member {
  const child = findMember(id);
  return child && activeLink(me.id, child.id) ? child : refuse(403, 'FAMILY_NOT_PARENT');
}

const pendingOf = (childId: number) =>
  contactRequests().filter((request) => request.childId === childId && request.status === 'pending');

api.get('family/children/:id/overview', ({ me, params }) => {
  const { id, username } = getChild(me, params.id);
  noteLook(me.id, id, 'overview');
  const weekAgo = Date.now() - WEEK_MS;
  return {
    data: {
      child: { id, username },
      counts: {
        followers: followersOf(id).length,
        following: followingsOf(id).length,
        postsLast7d: posts().filter(
          ({ createByUserId, createdAt }) =>
            Number(createByUserId) === id && Date.parse(String(createdAt)) > weekAgo,
        ).length,
        chats: roomsOf(id).length,
        pendingRequests: pendingOf(id).length,
      },
    },
  };
});

api.get('family/children/:id/requests', ({ me, params }) => {
  const { id } = getChild(me, params.id);
  noteLook(me.id, id, 'requests');
  return {
    data: contactRequests()
      .filter(({ childId }) => childId === id)
      .map(({ childId: _, ...request }) => {
        const { username, fullName } = getMember(request.fromUserId);
        return { ...request, username, name: fullName };
      }),
  };
});

for (const [decision, status] of [
  ['accept', 'accepted'],
  ['decline', 'declined'],
] as const) {
  // The request id alone gives no right to answer: getChild checks the caller against the child
  // whom the request concerns.
  api.post(`family/requests/:id/${decision}`, ({ me, params }) => {
    const request = found(contactRequests().find(({ id }) => id === Number(params.id)));
    getChild(me, request.childId);
    request.status = status;
    if (status === 'accepted') setContact(request.childId, request.fromUserId, 'approved');
    return { data: { ok: true } };
  });
}

api.get('family/children/:id/contacts', ({ me, params }) => {
  const { id } = getChild(me, params.id);
  noteLook(me.id, id, 'contacts');
  return {
    data: contacts()
      .filter(({ childId }) => childId === id)
      .map(({ userId, status }) => ({
        userId,
        status,
        username: getMember(userId).username,
        name: getMember(userId).fullName,
      })),
  };
});

api.post('family/children/:id/contacts', ({ me, params, body }) => {
  const child = getChild(me, params.id);
  const user = findMember(body.text('user').replace(/^@/, '')) ?? refuse(404, 'FAMILY_CONTACT_NOT_FOUND');
  if (user.id === child.id) refuse(400, 'FAMILY_CONTACT_SELF');
  setContact(child.id, user.id, body.oneOf('status', ['approved', 'blocked', 'remove']));
  return { data: { ok: true } };
});

api.get('family/children/:id/conversations', ({ me, params }) => {
  const { id } = getChild(me, params.id);
  noteLook(me.id, id, 'chats');
  return {
    data: roomsOf(id).map((room) => ({
      id: room.id,
      name: room.name ?? '',
      members: othersIn(room, id).map(account),
    })),
  };
});

api.get('family/children/:id/conversations/:roomId/messages', ({ me, params, query }) => {
  const { id } = getChild(me, params.id);
  const before = query.optional.number('before') ?? Infinity;
  // Only the newest page is noted; paging back through the chat with before adds no further
  // entries.
  if (before === Infinity) noteLook(me.id, id, 'chat');
  // The room is fetched as the child, not as the parent. The slice takes the 50 latest messages
  // below before, then turns them newest first: with ids 1 to 120 and before at 71, it returns 70
  // down to 21, and 21 is the next before. This needs messagesFor to give the oldest first.
  return {
    data: messagesFor(getRoom(id, params.roomId), id)
      .filter((message) => message.id < before)
      .slice(-PAGE_SIZE)
      .toReversed()
      .map((message) => ({
        id: message.id,
        senderId: message.senderId,
        username: getMember(message.senderId).username,
        fromChild: message.senderId === id,
        createdAt: message.createdAt,
        content: message.content,
        hasFile: Boolean(message.file),
        mediaType: kindOf(message),
      })),
  };
});

// Holds the looks of every linked parent, not just the caller's.
api.get('family/children/:id/access-log', ({ me, params }) => ({ data: logOf(getChild(me, params.id).id) }));
