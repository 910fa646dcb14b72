/*
 * Manages partner statuses and family ties. A tie to another member is not written at once: ask
 * files a proposal and notifies the other side, accepting hands it to agree, and declining or
 * taking it back withdraws it. Statuses, kin and proposals are state shared with the kinship
 * module. When somebody looks at a profile, relationsOf filters the status and each family row by
 * its own visibility.
 */
import type { Visibility } from '@/family/extras/Visibility';

import type { Fields } from '../../kit/fields.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { ago } from '../../kit/time.ts';
import {
  agree,
  forgetKin,
  kin,
  partWays,
  type Proposal,
  proposals,
  propose,
  statuses,
  withdraw,
} from '../../world/family/kinship.ts';
import { activeLink } from '../../world/family/supervision.ts';
import { findMember, getMember, type Member } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import { eitherBlocks, follows } from '../../world/relations.ts';

const REQUESTS_PER_DAY = 10;
const STATUS_AGE = 16;
const VISIBILITIES = ['public', 'followers', 'only_me'] as const;

function personOf(id: number) {
  const { username, fullName, avatarThumbnailUrl, gender } = getMember(id);
  return { id, username, name: fullName, avatarUrl: avatarThumbnailUrl, gender: gender ?? null };
}

const requestOf = ({ id, kind, relation, fromId, toId, since }: Proposal) => ({
  id,
  kind,
  relation,
  since: since ?? undefined,
  from: personOf(fromId),
  to: personOf(toId),
});

/** The answers leave out whatever the viewer may not see. */
function relationsOf(owner: Member, viewer: Member) {
  // The owner sees everything, and this is decided by object identity, so both arguments must come
  // from the same member store. For others 'only_me' matches no branch and stays hidden, and
  // 'followers' asks about the viewer following the owner, not the reverse.
  const mayItBeSeen = (visibility: Visibility) =>
    owner === viewer ||
    visibility === 'public' ||
    (visibility === 'followers' && follows.has(viewer.id, owner.id));
  const own = statuses().get(owner.id);
  return {
    status:
      own && mayItBeSeen(own.visibility)
        ? {
            status: own.status,
            since: own.since ?? null,
            visibility: own.visibility,
            partner: own.partnerId ? personOf(own.partnerId) : null,
          }
        : null,
    family: kin()
      .filter(({ memberId, visibility }) => memberId === owner.id && mayItBeSeen(visibility))
      .map(({ relativeId, relation, visibility }) => ({ user: personOf(relativeId), relation, visibility })),
  };
}

/**
 * A proposal older than 30 days drops out of the lists, can no longer be answered or taken back,
 * and does not stand in the way of a new one.
 */
const standing = () => proposals().filter(({ createdAt }) => createdAt > ago({ days: 30 }));

api.get('relations/me', ({ me }) => ({
  data: {
    ...relationsOf(me, me),
    incoming: standing()
      .filter(({ toId }) => toId === me.id)
      .map(requestOf),
    outgoing: standing()
      .filter(({ fromId }) => fromId === me.id)
      .map(requestOf),
  },
}));

api.get('relations/user/:id', ({ me, params }) => {
  const owner = getMember(params.id);
  // A block in either direction gives an empty answer instead of a refusal.
  return { data: eitherBlocks(me.id, owner.id) ? { status: null } : relationsOf(owner, me) };
});

/**
 * An unknown, inactive or blocked member and the caller's own id all get the same refusal, so the
 * answer does not tell which it was.
 */
function getOther(me: Member, id: string): Member {
  const other = findMember(id);
  const isFit = other && other !== me && other.status === 'active' && !eitherBlocks(me.id, other.id);
  return isFit ? other : refuse(403, 'RELATION_NOT_ALLOWED');
}

/**
 * Looks both ways: once A has asked B, a request from B to A counts as already asked.
 */
const isBetween = (me: Member, other: Member) => (one: Proposal) =>
  (one.fromId === me.id && one.toId === other.id) || (one.fromId === other.id && one.toId === me.id);

function ask(
  me: Member,
  other: Member,
  details: Pick<Proposal, 'kind' | 'relation' | 'since' | 'visibility'>,
) {
  // Compares the kind too, so an open family request does not stop a partner request between the
  // same two members.
  const isAsked = standing().some((one) => one.kind === details.kind && isBetween(me, other)(one));
  if (isAsked) refuse(409, 'RELATION_ALREADY_LINKED');
  // Counts the caller's requests of either kind to anybody within the last day. With nine on
  // record the tenth goes through, and the next is refused.
  const sent = proposals().filter(
    ({ fromId, createdAt }) => fromId === me.id && createdAt > ago({ days: 1 }),
  );
  if (sent.length >= REQUESTS_PER_DAY) refuse(429, 'RELATION_TOO_MANY_REQUESTS');
  const proposal = propose({ ...details, fromId: me.id, toId: other.id });
  notify(other.id, me, 'RELATION_REQUEST', { requestId: proposal.id });
  return proposal;
}

const visibilityIn = (body: Fields) => body.optional.oneOf('visibility', VISIBILITIES) ?? 'followers';
/**
 * A minor without a known age counts as 0 and is too young. A minor of 15 is refused, one of 16
 * passes, and the age of an adult is not looked at.
 */
const isTooYoung = ({ isMinor, age = 0 }: Member) => Boolean(isMinor) && age < STATUS_AGE;

api.put('relations/status', ({ me, body }) => {
  const status = body.text('status');
  const visibility = visibilityIn(body);
  const since = body.optional.text('since') ?? null;
  if (isTooYoung(me)) refuse(403, 'RELATION_UNDERAGE_STATUS');
  const named = body.optional.text('partnerUserId');
  const own = statuses().get(me.id);
  // Without a named partner Number gives NaN, which equals nothing, so this is false even when no
  // partner is stored.
  const isSame = own?.partnerId === Number(named) && own.status === status;

  // Needs nobody's consent: either no partner is named, or the partner and status stay as they are
  // and just the date and visibility change. A new status with the same partner goes through a
  // request again.
  if (!named || isSame) {
    // Runs before the new status is set, so that the new one is what remains.
    if (!named) partWays(me.id);
    statuses().set(me.id, { status, since, visibility, partnerId: isSame ? own.partnerId : undefined });
    return { data: { ok: true } };
  }
  const partner = getOther(me, named);
  if (isTooYoung(partner)) refuse(403, 'RELATION_UNDERAGE_STATUS');
  // Two minors or two adults may be linked, a mixed pair may not.
  if (Boolean(me.isMinor) !== Boolean(partner.isMinor)) refuse(403, 'RELATION_MINOR_ADULT');
  const { id } = ask(me, partner, { kind: 'partner', relation: status, since, visibility });
  // A partner of today stays until the next one has agreed.
  if (!own?.partnerId) statuses().set(me.id, { status, since, visibility });
  return { data: { pendingRequestId: id } };
});

api.delete('relations/partner', ({ me }) => {
  partWays(me.id);
  return { data: { ok: true } };
});

api.post('relations/family', ({ me, body }) => {
  const relative = getOther(me, body.text('userId'));
  const relation = body.text('relation');
  // The relation says what the other person is to the caller, so the order of the ids turns round:
  // for 'parent' the relative comes first, for 'child' the caller does.
  const isVerified =
    (relation === 'parent' && activeLink(relative.id, me.id)) ||
    (relation === 'child' && activeLink(me.id, relative.id));
  // One minor in the pair is enough to require the link, so a 'sibling' request is refused there,
  // while two adults may name any relation.
  if ((me.isMinor || relative.isMinor) && !isVerified) refuse(403, 'RELATION_MINOR_FAMILY_ONLY_PARENTS');
  const isKin = kin().some(({ memberId, relativeId }) => memberId === me.id && relativeId === relative.id);
  if (isKin) refuse(409, 'RELATION_ALREADY_LINKED');
  const { id } = ask(me, relative, { kind: 'family', relation, visibility: visibilityIn(body) });
  return { data: { pendingRequestId: id } };
});

api.delete('relations/family/:id', ({ me, params }) => {
  forgetKin(me.id, Number(params.id));
  return { data: { ok: true } };
});

api.put('relations/visibility', ({ me, body }) => {
  const relativeId = body.number('userId');
  // Finds the caller's own row. A row that the relative holds for the same tie keeps its own
  // visibility.
  const own = found(kin().find((one) => one.memberId === me.id && one.relativeId === relativeId));
  own.visibility = body.oneOf('visibility', VISIBILITIES);
  return { data: { ok: true } };
});

/**
 * The side decides who may act: 'toId' for answering and 'fromId' for taking back, so askers
 * cannot accept their own request.
 */
const getProposal = (id: string, side: 'fromId' | 'toId', me: Member) =>
  found(standing().find((one) => one.id === Number(id) && one[side] === me.id));

api.post('relations/requests/:id/accept', ({ me, params, body }) => {
  const proposal = getProposal(params.id, 'toId', me);
  // Passes on the accepting member's choice of visibility; the asker's was stored with the
  // proposal.
  agree(proposal, visibilityIn(body));
  notify(proposal.fromId, me, 'RELATION_ACCEPTED', { userId: me.id });
  return { data: { ok: true } };
});

api.post('relations/requests/:id/decline', ({ me, params }) => {
  withdraw(getProposal(params.id, 'toId', me));
  return { data: { ok: true } };
});

api.delete('relations/requests/:id', ({ me, params }) => {
  withdraw(getProposal(params.id, 'fromId', me));
  return { data: { ok: true } };
});
