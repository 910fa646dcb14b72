import { countBy, orderBy, uniq } from 'es-toolkit';

import { matches } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { personRow } from '../../world/follows.ts';
import { activeMembers, type Member } from '../../world/members.ts';
import { postFor, visiblePosts } from '../../world/posts.ts';
import { eitherBlocks } from '../../world/relations.ts';

const findPeople = (me: Member, term: string | undefined) =>
  activeMembers()
    .filter(
      ({ id, username, fullName }) =>
        id !== me.id && !eitherBlocks(me.id, id) && matches(term, username, fullName),
    )
    .map((member) => personRow(member, me));

/** The most used first. */
function hashtagsFor(viewerId: number) {
  const uses = visiblePosts(viewerId).flatMap(({ content }) =>
    uniq(content.toLowerCase().match(/#[\p{L}\p{N}_]+/gu) ?? []),
  );
  const tags = Object.entries(countBy(uses, (tag) => tag)).map(([hashTagName, numberOfPosts]) => ({
    hashTagName,
    numberOfPosts,
  }));
  return orderBy(tags, ['numberOfPosts'], ['desc']);
}

api.get('search', ({ me, query }) => {
  const term = query.optional.text('search');
  const posts = visiblePosts(me.id)
    .map((post) => postFor(me.id, post))
    .filter(({ content }) => matches(term, content));
  return { data: { users: findPeople(me, term), posts: posts.slice(0, 10) } };
});

api.get('post/hashtags', ({ me, query }) => ({
  data: {
    list: hashtagsFor(me.id).filter(({ hashTagName }) => matches(query.optional.text('search'), hashTagName)),
  },
}));

api.get('post/hashtags/trending', ({ me }) => ({ data: { items: hashtagsFor(me.id).slice(0, 20) } }));
