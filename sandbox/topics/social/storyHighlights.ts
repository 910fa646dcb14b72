/*
 * Keeps titled collections of a member's stories and shows them to the owner and to others. A
 * highlight holds story ids, which highlightFor looks up on each read, so a deleted story drops
 * out without the highlight being changed. Changes to a highlight go through ownHighlight, and
 * stories sent by a member through ownStoryId. The seeded highlights also add their own older
 * stories to the shared list.
 */
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import { photo } from '../../world/media.ts';
import { idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';
import { canSeeContentOf } from '../../world/relations.ts';
import { decorateStories, findStory, stories, storyFor } from '../../world/stories/stories.ts';

interface StoredHighlight {
  id: number;
  ownerId: number;
  title: string;
  storyIds: number[];
  /**
   * When this is not set, or names a story that is no longer kept, the first kept story gives the
   * cover.
   */
  coverStoryId?: number;
}

type PhotoName = Parameters<typeof photo>[0];

const SEEDS: [Username, string, PhotoName[]][] = [
  ['ava', 'Travels', ['sailing', 'city-dawn', 'misty-forest']],
  ['ava', 'Kitchen', ['berry-tart', 'ramen']],
  ['liam', 'Summits', ['snow-peaks', 'alpine-lake']],
  ['maya', 'Night skies', ['desert-night', 'aurora']],
];

const nextHighlightId = createIds(1);
const nextArchivedId = createIds(601);

/** An expired story, which only a highlight still shows. */
function archive(ownerId: number, name: PhotoName, daysAgo: number) {
  const id = nextArchivedId();
  // Made anew for each story. With shared arrays, a view of one archived story would count for all
  // of them.
  const nobody = { tagUserIds: [], viewerIds: [], reactorIds: [], reporterIds: [], answers: [] };
  stories().push({
    ...nobody,
    id,
    createByUserId: ownerId,
    content: '',
    createdAt: ago({ days: daysAgo }),
    file: photo(name),
  });
  return id;
}

/**
 * Creating this state also stores the archived stories. Three photos are dated 40, 31 and 22 days
 * back, so the first is the oldest.
 */
const highlights = createState(() =>
  SEEDS.map(([owner, title, photos]): StoredHighlight => ({
    id: nextHighlightId(),
    ownerId: idOf(owner),
    title,
    storyIds: photos.map((name, index) => archive(idOf(owner), name, 40 - 9 * index)),
  })),
);

const highlightsOf = (ownerId: number) => highlights().filter((highlight) => highlight.ownerId === ownerId);

/**
 * Searches the owner's highlights alone, so another member's highlight gets the same answer as one
 * that does not exist.
 */
const ownHighlight = (ownerId: number, id: string | undefined) =>
  found(
    highlightsOf(ownerId).find((highlight) => highlight.id === Number(id)),
    'HIGHLIGHT_NOT_FOUND',
  );

/**
 * Gives back the number from the stored story, so that storyIds holds numbers although requests
 * send text. Another member's story counts as not found.
 */
function ownStoryId(ownerId: number, id: string) {
  const story = findStory(id);
  return found(story?.createByUserId === ownerId ? story : undefined, 'STORY_NOT_FOUND').id;
}

function highlightFor(viewerId: number, { id, title, storyIds, coverStoryId }: StoredHighlight) {
  // The empty array makes flatMap skip an id whose story is gone, so storyCount can be lower than
  // the number of stored ids.
  const kept = storyIds.flatMap((storyId) => findStory(storyId) ?? []);
  const cover = kept.find((story) => story.id === coverStoryId) ?? kept[0];
  return {
    id,
    title,
    coverStoryId: coverStoryId ?? null,
    cover: cover?.file ?? null,
    stories: kept.map((story) => storyFor(viewerId, story)),
    storyCount: kept.length,
  };
}

// The callback reads the highlights each time it runs, so isHighlight follows later changes to
// them.
decorateStories((story) => ({
  isHighlight: highlights().some(({ storyIds }) => storyIds.includes(story.id)),
}));

api.get('story-highlight/mine', ({ me, query }) => {
  const storyId = query.optional.number('storyId') ?? 0;
  const own = highlightsOf(me.id).map((highlight) => {
    const { id, title, cover, storyCount } = highlightFor(me.id, highlight);
    return { id, title, cover, storyCount, contains: highlight.storyIds.includes(storyId) };
  });
  return { data: { highlights: own } };
});

api.get('story-highlight/user/:id', ({ me, params }) => {
  const ownerId = Number(params.id);
  // Somebody who may not see the owner's content gets an empty list, the same as for an owner
  // without highlights.
  const shown = canSeeContentOf(me.id, ownerId) ? highlightsOf(ownerId) : [];
  return { data: { highlights: shown.map((highlight) => highlightFor(me.id, highlight)) } };
});

api.post('story-highlight', ({ me, body }) => {
  const storyId = body.optional.text('storyId');
  const highlight = {
    id: nextHighlightId(),
    ownerId: me.id,
    title: body.text('title'),
    storyIds: storyId ? [ownStoryId(me.id, storyId)] : [],
  };
  highlights().unshift(highlight);
  return { data: { highlight: highlightFor(me.id, highlight) } };
});

api.put('story-highlight/:id', ({ me, params, body }) => {
  // The new values are worked out before any is assigned, so one refused story id leaves the
  // highlight as it was. All three fields are replaced, so leaving out coverStoryId drops the
  // earlier choice.
  Object.assign(ownHighlight(me.id, params.id), {
    title: body.text('title'),
    storyIds: body.texts('storyIds').map((id) => ownStoryId(me.id, id)),
    coverStoryId: body.optional.number('coverStoryId'),
  });
  return { data: { ok: true } };
});

api.delete('story-highlight/:id', ({ me, params }) => {
  highlights().splice(highlights().indexOf(ownHighlight(me.id, params.id)), 1);
  return { data: { ok: true } };
});

api.post('story-highlight/:id/stories', ({ me, params, body }) => {
  const highlight = ownHighlight(me.id, params.id);
  // The set keeps the first position of a repeated id: adding 7 to 5, 7 leaves 5, 7.
  highlight.storyIds = [...new Set([...highlight.storyIds, ownStoryId(me.id, body.text('storyId'))])];
  return { data: { ok: true } };
});

api.delete('story-highlight/:id/stories/:storyId', ({ me, params }) => {
  const highlight = ownHighlight(me.id, params.id);
  highlight.storyIds = highlight.storyIds.filter((id) => id !== Number(params.storyId));
  return { data: { ok: true } };
});
