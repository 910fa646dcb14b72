/*
 * Suggests members to follow and videos to watch. Members who are already followed, asked or
 * blocked are filtered out before paging, so pages stay full, and mutual contacts are worked out
 * after it, for the people on the page alone.
 */
import { pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { followingsOf, personRow } from '../../world/follows.ts';
import { activeMembers, publicRecord } from '../../world/members.ts';
import { postFor, visiblePosts } from '../../world/posts.ts';
import { eitherBlocks, followRequests, follows } from '../../world/relations.ts';

api.get('user/suggestion-users', ({ me, query }) => {
  const strangers = activeMembers().filter(
    ({ id }) =>
      id !== me.id && !follows.has(me.id, id) && !followRequests.has(me.id, id) && !eitherBlocks(me.id, id),
  );
  const { list, pagination } = pageOf(strangers, query);
  const people = list.map((member) => {
    // Those whom the viewer follows and who follow the suggested member. The count covers all of
    // them, the sample three at most.
    const mutuals = followingsOf(me.id).filter(({ id }) => follows.has(id, member.id));
    return {
      ...personRow(member, me),
      mutualCount: mutuals.length,
      mutualSample: mutuals.slice(0, 3).map(publicRecord),
    };
  });
  return { data: query.optional.text('isDashboard') ? { users: people } : { list: people, pagination } };
});

api.post('user/suggestion-users/seen', ({ body }) => ({ data: { seen: body.texts('ids').length } }));

api.get('post/suggested-reels', ({ me, query }) => {
  const reels = visiblePosts(me.id).flatMap((stored) => {
    const post = postFor(me.id, stored);
    // Takes the first video that is not sensitive. A post without one is dropped by way of the
    // empty array.
    const video = post.files.find(({ mimetype, sensitive }) => mimetype.includes('video') && !sensitive);
    return video ? { ...post, videoUrl: video.url, thumbnailUrl: video.thumbnailUrl } : [];
  });
  return { data: pageOf(reels, query) };
});
