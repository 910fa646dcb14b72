import { pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { postFor, visiblePosts } from '../../world/posts.ts';
import { follows } from '../../world/relations.ts';

api.get('post', ({ me, query }) => {
  const isNarrowed = query.optional.text('scope') !== undefined;
  const posts = visiblePosts(me.id).filter(
    ({ createByUserId }) => !isNarrowed || follows.has(me.id, createByUserId),
  );
  const page = pageOf(posts, query);
  return { data: { ...page, list: page.list.map((post) => postFor(me.id, post)) } };
});
