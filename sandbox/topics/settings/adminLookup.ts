/*
 * Lets an administrator search the members by name or e-mail and page through them, with each
 * one's follower count.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { members } from '../../world/members.ts';
import { follows } from '../../world/relations.ts';

const ADMINISTRATOR_ROLE = 1;

api.get('admin/user', ({ me, query }) => {
  if (me.role !== ADMINISTRATOR_ROLE) refuse(403, 'FORBIDDEN');
  const search = query.optional.text('search')?.toLowerCase() ?? '';
  const limit = query.number('limit');
  // Pages count from 1: page 3 with a limit of 20 starts at 40. The total counts the hits before
  // this cut.
  const start = (query.number('page') - 1) * limit;
  const hits = members().filter(({ username, fullName, email }) =>
    `${username} ${fullName} ${email}`.toLowerCase().includes(search),
  );
  const users = hits.slice(start, start + limit).map(({ id, username, email, role, status, createdAt }) => ({
    id,
    username,
    email,
    role,
    status,
    createdAt,
    numberOfFollower: follows.to(id).length,
  }));
  return { data: { users, pagination: { total: hits.length } } };
});
