/*
 * Handles the stickers on stories: poll votes, slider values and addYours chains. Votes and slides
 * both go through answer, which adds a number to the story's own answers, and stateOf works out
 * the totals from these whenever they are asked for. Chains are not stored as lists: chainOf finds
 * them by going through the stories. The remaining routes cover link settings and fixed weather
 * values.
 */
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';

import { found, refuse } from '../../kit/refuse.ts';
import { api, control, ext } from '../../kit/routes.ts';
import { getMember, publicRecord } from '../../world/members.ts';
import type { StoredStory } from '../../world/stories/StoredStory.ts';
import { canSeeStory, getStory, stories, storyFor } from '../../world/stories/stories.ts';
import { checkStoryLink, storyLinks } from '../../world/stories/storyLinks.ts';

const stickersOf = (story: StoredStory) => story.file.stickers ?? [];

const getSticker = (story: StoredStory, id: string) =>
  found(
    stickersOf(story).find((sticker) => sticker.id === id),
    'STICKER_NOT_FOUND',
  );

const answersTo = (story: StoredStory, stickerId: string) =>
  story.answers.filter((answer) => answer.stickerId === stickerId);

/**
 * A sticker without chain ids is the root of its own chain, so its own ids stand in. If story 801
 * has the root sticker "a", then it and each story whose sticker names "801" and "a" are found
 * together. Story ids are compared as text because chainStoryId is text.
 */
const chainOf = (storyId: string, stickerId: string) =>
  stories().filter((story) =>
    stickersOf(story).some(
      (sticker) =>
        sticker.kind === 'addYours' &&
        (sticker.chainStoryId ?? String(story.id)) === storyId &&
        (sticker.chainStickerId ?? sticker.id) === stickerId,
    ),
  );

function stateOf(viewerId: number, story: StoredStory, sticker: StoryLayer) {
  const answers = answersTo(story, sticker.id);
  const total = answers.length;
  // An answer of 0 is a real one, the first poll option for instance, so only a missing answer may
  // become null.
  const mine = answers.find(({ memberId }) => memberId === viewerId)?.value ?? null;
  if (sticker.kind === 'poll') {
    // For a poll the value is the index of the option. The answers 0, 2 and 2 to three options
    // give the counts 1, 0, 2 and the total 3.
    return {
      counts: sticker.options.map((_option, index) => answers.filter(({ value }) => value === index).length),
      total,
      myVote: mine,
    };
  }
  if (sticker.kind === 'slider') {
    // Without answers the average is null, because 0 divided by 0 would give NaN. The values 40
    // and 60 give 50.
    return {
      avg: total ? answers.reduce((sum, { value }) => sum + value, 0) / total : null,
      total,
      myValue: mine,
    };
  }
  if (sticker.kind !== 'addYours') return undefined;
  return {
    participants: chainOf(sticker.chainStoryId ?? String(story.id), sticker.chainStickerId ?? sticker.id)
      .length,
  };
}

/** The first answer stands. */
function answer(memberId: number, story: StoredStory, stickerId: string, value: number) {
  const sticker = getSticker(story, stickerId);
  if (story.createByUserId === memberId) refuse(403, 'OWN_STORY');
  // A second answer is not refused. It adds nothing, and the state that comes back shows the
  // member's earlier value.
  if (!answersTo(story, stickerId).some((given) => given.memberId === memberId))
    story.answers.push({ stickerId, memberId, value });
  return { data: { state: stateOf(memberId, story, sticker) } };
}

api.post('story-sticker/:id/vote', ({ me, params, body }) =>
  answer(me.id, getStory(me.id, params.id), body.text('stickerId'), body.number('option')),
);

api.post('story-sticker/:id/slide', ({ me, params, body }) =>
  answer(me.id, getStory(me.id, params.id), body.text('stickerId'), body.number('value')),
);

api.get('story-sticker/:id/state', ({ me, params }) => {
  const story = getStory(me.id, params.id);
  return {
    data: {
      stickers: Object.fromEntries(
        stickersOf(story).map((sticker) => [sticker.id, stateOf(me.id, story, sticker)]),
      ),
    },
  };
});

api.get('story-sticker/:id/responses', ({ me, params, query }) => {
  const story = getStory(me.id, params.id);
  // Who answered what is shown to the story's author alone, while other viewers get totals from
  // the state route.
  if (story.createByUserId !== me.id) refuse(403, 'NOT_YOUR_STORY');
  const { id, kind } = getSticker(story, query.text('stickerId'));
  const items = answersTo(story, id).map(({ memberId, value }) => ({
    user: publicRecord(getMember(memberId)),
    [kind === 'poll' ? 'option' : 'value']: value,
  }));
  return { data: { kind, items } };
});

api.get('story-sticker/add-yours/:storyId/:stickerId', ({ me, params }) => {
  const chain = chainOf(params.storyId, params.stickerId);
  // Stories that the viewer may not see are left out here but still count in the total, so count
  // can be higher than the number of items.
  const items = chain
    .filter((story) => canSeeStory(me.id, story))
    .map((story) => ({
      storyId: story.id,
      thumb: story.file.thumbnailUrl ?? story.file.url,
      isRoot: String(story.id) === params.storyId,
      user: publicRecord(getMember(story.createByUserId)),
      story: storyFor(me.id, story),
    }));
  // Taken from the first addYours sticker in the chain, and undefined when the chain is empty.
  const prompt = chain.flatMap(stickersOf).find((sticker) => sticker.kind === 'addYours')?.prompt;
  return { data: { prompt, count: chain.length, items } };
});

api.get('story-sticker/config', ({ me }) => ({
  data: { linksEnabled: storyLinks().enabled, canUseLinks: me.verified },
}));

api.post('story-sticker/link/check', ({ me, body }) => ({ data: checkStoryLink(me, body.text('url')) }));

api.get('story-sticker/weather', () => ({ data: { tempC: 21, code: 2, isDay: true } }));

ext('weather').get('v1/forecast', () => ({ current: { temperature_2m: 18.6, weather_code: 3, is_day: 1 } }));

// Changes the shared link settings in place, and the config route reads them from there.
control.post('stories/links', ({ body }) => Object.assign(storyLinks(), { enabled: body.flag('enabled') }));
