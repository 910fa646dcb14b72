/*
 * Serves profiles, the two follow lists and the member searches. Rows come from personRow, which
 * takes the viewer as well as the member, and the three kinds of list share one name filter.
 */
import { matches, pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { followersOf, followingsOf, personRow } from '../../world/follows.ts';
import { activeMembers, getMember, type Member } from '../../world/members.ts';
import { blocks, canSeeContentOf, followRequests } from '../../world/relations.ts';

/**
 * Takes the term first and returns the test for filter. The term is undefined when the request has
 * no search.
 */
const named = (term: string | undefined) => (member: Member) =>
  matches(term, member.username, member.fullName);

api.get('user/:id', ({ me, params }) => {
  const member = getMember(params.id);
  const { brief, website, photoCoverUrl } = member;
  // The flags describe the viewer's relation to this member: isRequested holds while the viewer's
  // own follow request is pending. Deactivated members are still answered, with a flag.
  const user = {
    ...personRow(member, me),
    brief,
    website,
    photoCoverUrl,
    contactEmail: member.contactEmail,
    isRequested: followRequests.has(me.id, member.id),
    contentLocked: !canSeeContentOf(me.id, member.id),
    blockedByMe: blocks.has(me.id, member.id),
    isDeactivated: member.status !== 'active',
    numberOfFollower: followersOf(member.id).length,
    numberOfFollowing: followingsOf(member.id).length,
  };
  return { data: { user } };
});

// Each name serves both as the end of the path and as the key of the list, so `followers` answers
// with `followers` and pagination.
for (const [side, membersOf] of Object.entries({ followers: followersOf, followings: followingsOf })) {
  api.get(`user/follow/:id/${side}`, ({ me, params, query }) => {
    const people = membersOf(getMember(params.id).id).filter(named(query.optional.text('searchKey')));
    const { list, pagination } = pageOf(people, query);
    return { data: { [side]: list.map((member) => personRow(member, me)), pagination } };
  });
}

api.get('user/chat-users', ({ me, query }) => {
  // The viewer is left out by comparing objects, not ids.
  const people = activeMembers()
    .filter((member) => member !== me)
    .filter(named(query.optional.text('search')));
  return { data: { users: pageOf(people, query).list.map((member) => personRow(member, me)) } };
});

// Unlike the chat search, this list is not paged and keeps the viewer in.
api.get('user', ({ me, query }) => ({
  data: activeMembers()
    .filter(named(query.optional.text('searchKey')))
    .map((member) => ({ ...personRow(member, me), gender: member.gender })),
}));
