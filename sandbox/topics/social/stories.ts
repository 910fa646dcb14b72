/*
 * Serves stories and the rings of followed members, adds and deletes stories, and records views,
 * reactions and reports. New stories go into the shared list, and storyFor shapes them for the
 * viewer who asks. Views, reactions and reports are arrays of member ids on the stored story,
 * changed in place through addOnce.
 */
import type { StoryFile } from '@/social/stories/StoryItem';

import { pageOf } from '../../kit/paging.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createIds } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { followingsOf } from '../../world/follows.ts';
import { getMember, type Member, publicRecord } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';
import type { StoredStory } from '../../world/stories/StoredStory.ts';
import { currentStories, findStory, getStory, stories, storyFor } from '../../world/stories/stories.ts';
import { checkStoryLink } from '../../world/stories/storyLinks.ts';

const nextStoryId = createIds(801);

const storiesFor = (viewerId: number, ownerId: number) =>
  currentStories(viewerId, ownerId).map((story) => storyFor(viewerId, story));

/**
 * Changes the array it is given, so callers must pass the story's own array and not a copy. A
 * repeated id changes nothing and is answered in the same way.
 */
function addOnce(ids: number[], id: number) {
  if (!ids.includes(id)) ids.push(id);
  return { data: { ok: true } };
}

/**
 * A ring counts as viewed when the viewer's id is on every current story of that member. With no
 * stories this would be true as well, but such members are filtered out at the end.
 */
const ringsFor = (viewerId: number) =>
  followingsOf(viewerId)
    .map((member) => ({
      ...publicRecord(member),
      isFullStoryViewed: currentStories(viewerId, member.id).every(({ viewerIds }) =>
        viewerIds.includes(viewerId),
      ),
      story: storiesFor(viewerId, member.id),
    }))
    .filter(({ story }) => story.length > 0);

/**
 * Runs before the story is stored, so a refused sticker leaves nothing behind. An addYours sticker
 * without chainStoryId starts a chain and has no earlier story to look up.
 */
function checkStickers(author: Member, { stickers = [] }: StoryFile) {
  for (const sticker of stickers) {
    if (sticker.kind === 'link' || sticker.kind === 'donation') checkStoryLink(author, sticker.url);
    if (sticker.kind === 'addYours' && sticker.chainStoryId)
      found(findStory(sticker.chainStoryId), 'ADD_YOURS_NOT_FOUND');
  }
}

api.get('story/me', ({ me, query }) => ({ data: pageOf(storiesFor(me.id, me.id), query) }));

api.get('story/user/:id', ({ me, params }) => {
  const ownerId = Number(params.id);
  // A member's own id gives the rings of the people they follow. Their own stories come from
  // story/me.
  return { data: { list: ownerId === me.id ? ringsFor(me.id) : storiesFor(me.id, ownerId) } };
});

api.get('story/:id', ({ me, params }) => {
  const story = getStory(me.id, params.id);
  return { data: { ...publicRecord(getMember(story.createByUserId)), story: storyFor(me.id, story) } };
});

api.post('story', ({ me, body }) => {
  const sent = body.records('files')[0] ?? refuse(422, 'FILE_REQUIRED');
  // The raw fields are spread first, so that the values read one by one replace them. Other
  // fields, such as stickers, pass through.
  const file: StoryFile = {
    ...sent.raw,
    url: sent.text('url'),
    mimetype: sent.text('mimetype'),
    filename: sent.optional.text('filename') ?? '',
  };
  checkStickers(me, file);
  const story: StoredStory = {
    id: nextStoryId(),
    createByUserId: me.id,
    content: body.optional.text('content') ?? '',
    createdAt: now(),
    file,
    tagUserIds: body.optional.numbers('tagUserIds') ?? [],
    viewerIds: [],
    reactorIds: [],
    reporterIds: [],
    answers: [],
  };
  stories().push(story);
  return { data: storyFor(me.id, story) };
});

api.delete('story/:id', ({ me, params }) => {
  const story = getStory(me.id, params.id);
  if (story.createByUserId !== me.id) refuse(403, 'NOT_YOUR_STORY');
  // indexOf compares by identity, so this has to be the stored object. For a copy it would give
  // -1, and splice would remove the last story.
  stories().splice(stories().indexOf(story), 1);
  return { data: { ok: true } };
});

api.post('story/view', ({ me, body }) => {
  const { createByUserId, viewerIds } = getStory(me.id, body.number('storyId'));
  return createByUserId === me.id ? { data: { ok: true } } : addOnce(viewerIds, me.id);
});

api.post('story/:id/react', ({ me, params }) => {
  const { id: storyId, createByUserId, reactorIds } = getStory(me.id, params.id);
  // This must come before addOnce, which enters the id and would make the check fail. A repeated
  // reaction sends no second notice.
  if (!reactorIds.includes(me.id)) notify(createByUserId, me, 'STORY_LIKE', { storyId });
  return addOnce(reactorIds, me.id);
});

api.post('report/story/:id', ({ me, params }) => addOnce(found(findStory(params.id)).reporterIds, me.id));
