/*
 * Supplies the numbers and post grids of a profile, the viewer's saved posts and block list, and a
 * control to give a member more followers. Totals are counted from the stored posts and likes on
 * each request. They cover all of a member's posts, while the grids show only those the viewer may
 * see.
 */
import { sumBy } from 'es-toolkit';

import { pageOf } from '../../kit/paging.ts';
import { api, control } from '../../kit/routes.ts';
import { cycle } from '../../kit/seeding.ts';
import { followersOf, followingsOf, personRow } from '../../world/follows.ts';
import { activeMembers, addMember, getMember } from '../../world/members.ts';
import { postFor, posts, visiblePosts } from '../../world/posts.ts';
import { blocks, follows } from '../../world/relations.ts';

const GRID_PAGE_SIZE = 12;

const postsBy = (memberId: number) => posts().filter(({ createByUserId }) => createByUserId === memberId);
const likesOf = (memberId: number) => sumBy(postsBy(memberId), ({ likedBy }) => likedBy.size);

api.get('user/follow/:id/count', ({ params }) => {
  const { id } = getMember(params.id);
  return {
    data: {
      follower: followersOf(id).length,
      following: followingsOf(id).length,
      totalPost: postsBy(id).length,
      likesReceived: likesOf(id),
    },
  };
});

api.get('user/me/engagement-points', ({ me }) => {
  // A post earns five points and each like on it one: 3 posts with 20 likes in all make 35.
  const byType = { post: postsBy(me.id).length * 5, like: likesOf(me.id) };
  return { data: { total: byType.post + byType.like, byType, todayByType: {} } };
});

api.get('user/block', ({ me }) => ({
  data: { users: blocks.from(me.id).map((id) => personRow(getMember(id), me)) },
}));

api.get('post/media-files/:id', ({ me, params, query }) => {
  const { id, username } = getMember(params.id);
  const own = visiblePosts(me.id)
    .filter(({ createByUserId }) => createByUserId === id)
    .map((post) => postFor(me.id, post));
  // Shows the parent post itself, marked with this member as the one who reposted it. Posts
  // without a parent add nothing.
  const reposts = own.flatMap(({ parent }) => (parent ? [{ ...parent, repostedBy: { id, username } }] : []));
  // The choice is made before paging, so the pagination counts just the list that was asked for.
  const { list, pagination } = pageOf(
    query.optional.text('only') === 'reposts' ? reposts : own,
    query,
    GRID_PAGE_SIZE,
  );
  return { data: { posts: list, pagination } };
});

api.get('post/saved-posts', ({ me, query }) => {
  const saved = visiblePosts(me.id).filter(({ savedBy }) => savedBy.has(me.id));
  return {
    data: pageOf(
      saved.map((post) => postFor(me.id, post)),
      query,
    ),
  };
});

/** Adds followers until the member has `count`. They are named against the order of their ids. */
control.post('profile/followers', ({ body }) => {
  const { id } = getMember(body.text('member'));
  const faces = activeMembers();
  // Only the missing number is added: a count of 5 with 2 followers creates fan003, fan002 and
  // fan001. With enough followers already, the loop does not run.
  for (let left = body.number('count') - followersOf(id).length; left > 0; left--) {
    // Borrows name and picture from the existing members in turn.
    const { firstName, lastName, avatarFileKey } = cycle(faces, left);
    follows.add(
      addMember({ username: `fan${String(left).padStart(3, '0')}`, firstName, lastName, avatarFileKey }).id,
      id,
    );
  }
  return {};
});
