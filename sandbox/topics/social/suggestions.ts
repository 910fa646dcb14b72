import { pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { followingsOf, personRow } from '../../world/follows.ts';
import { activeMembers } from '../../world/members.ts';
import { eitherBlocks, follows } from '../../world/relations.ts';

api.get('user/suggestion-users', ({ me, query }) => {
  const strangers = activeMembers().filter(
    ({ id }) => id !== me.id && !follows.has(me.id, id) && !eitherBlocks(me.id, id),
  );
  const list = pageOf(strangers, query).list.map((member) => ({
    ...personRow(member, me),
    mutualCount: followingsOf(me.id).filter(({ id }) => follows.has(id, member.id)).length,
  }));
  return { data: query.optional.text('isDashboard') ? { users: list } : { list } };
});
