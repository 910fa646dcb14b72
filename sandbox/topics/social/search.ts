/*
 * Answers searches for people, posts and hashtags, and builds the lists for trends, exploring and
 * top creators. The routes start from active members without blocks in either direction, or from
 * the posts visible to the viewer, and narrow these down. Hashtags are not stored: they are read
 * out of the post contents on each request.
 */
import { countBy, orderBy, uniq } from 'es-toolkit';

import { matches, pageOf } from '../../kit/paging.ts';
import { api } from '../../kit/routes.ts';
import { followersOf, personRow } from '../../world/follows.ts';
import { activeMembers, getMember, type Member } from '../../world/members.ts';
import { postFor, visiblePosts } from '../../world/posts.ts';
import { eitherBlocks } from '../../world/relations.ts';

const findPeople = (me: Member, term: string | undefined) =>
  activeMembers()
    .filter(
      ({ id, username, fullName }) =>
        id !== me.id && !eitherBlocks(me.id, id) && matches(term, username, fullName),
    )
    .map((member) => personRow(member, me));

/** Hashtags are written plainly or in markup, as "#[name](id)". */
const hashtagsIn = (content: string) =>
  uniq(
    content
      .toLowerCase()
      .replaceAll('#[', '#')
      .match(/#[\p{L}\p{N}_]+/gu) ?? [],
  );

const postsFor = (viewerId: number) => visiblePosts(viewerId).map((post) => postFor(viewerId, post));

/** The most used first. With a country, only its members' posts count. */
function hashtagsFor(viewerId: number, country?: string) {
  // A post adds one use per tag at most, since hashtagsIn drops repeats: "#Tea and #tea" counts
  // once for "#tea".
  const uses = visiblePosts(viewerId)
    .filter(({ createByUserId }) => !country || getMember(createByUserId).countryCode === country)
    .flatMap(({ content }) => hashtagsIn(content));
  const tags = Object.entries(countBy(uses, (tag) => tag)).map(([hashTagName, numberOfPosts]) => ({
    hashTagName,
    numberOfPosts,
  }));
  // The sort is stable, so tags with equal counts stay in the order in which they were first met.
  return orderBy(tags, ['numberOfPosts'], ['desc']);
}

api.get('search', ({ me, query }) => {
  const term = query.optional.text('search');
  const posts = postsFor(me.id).filter(({ content }) => matches(term, content));
  return { data: { users: findPeople(me, term), posts: posts.slice(0, 10) } };
});

api.get('post/hashtags', ({ me, query }) => ({
  data: {
    list: hashtagsFor(me.id).filter(({ hashTagName }) => matches(query.optional.text('search'), hashTagName)),
  },
}));

api.get('post/hashtags/trending', ({ me, query }) => {
  const country = query.optional.text('country') ?? me.countryCode;
  // Called without a country, it counts the posts of all countries. The "#" is cut off here, while
  // the items of the same answer keep it.
  const trends = (within?: string) =>
    hashtagsFor(me.id, within)
      .slice(0, 5)
      .map(({ hashTagName, numberOfPosts }) => ({ tag: hashTagName.slice(1), posts: numberOfPosts }));
  return {
    data: { items: hashtagsFor(me.id).slice(0, 10), country, local: trends(country), global: trends() },
  };
});

// The tag comes without its "#" and is compared whole and in lower case: "art" finds "#Art" but
// not "#artist".
api.get('post/hashtag/:tag', ({ me, params }) => ({
  data: {
    posts: postsFor(me.id).filter(({ content }) =>
      hashtagsIn(content).includes(`#${params.tag.toLowerCase()}`),
    ),
  },
}));

api.get('post/search', ({ me, query }) => ({
  data: pageOf(
    postsFor(me.id).filter(({ content }) => matches(query.text('q'), content)),
    query,
  ),
}));

// Shows each post through its first file. A post without files yields an empty array, which
// flatMap drops.
api.get('post/explore', ({ me, query }) => ({
  data: pageOf(
    postsFor(me.id).flatMap((post) => post.files.slice(0, 1).map((file) => ({ ...post, file }))),
    query,
  ),
}));

api.get('user/top-creators', ({ me, query }) => ({
  data: pageOf(orderBy(findPeople(me, undefined), [({ id }) => followersOf(id).length], ['desc']), query, 8),
}));
