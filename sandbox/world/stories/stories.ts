import { found, refuse } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';
import { getMember, publicRecord } from '../members.ts';
import { blocks, canSeeContentOf } from '../relations.ts';
import { seededStories } from './seededStories.ts';
import type { StoredStory } from './StoredStory.ts';

/** Every story, the expired ones too. */
export const stories = createState(seededStories);

export const findStory = (id: number | string | undefined) =>
  stories().find((story) => story.id === Number(id));

/** Why a member may not see a story, in the back end's own words. */
function refusalFor(viewerId: number, { createByUserId, reporterIds }: StoredStory) {
  if (blocks.has(createByUserId, viewerId)) return 'You cant see this story 2';
  if (!canSeeContentOf(viewerId, createByUserId)) return 'You cant see this story 3';
  return reporterIds.includes(viewerId) ? 'You reported this story' : undefined;
}

export const canSeeStory = (viewerId: number, story: StoredStory) => !refusalFor(viewerId, story);

/** The story, or a 404, or the refusal that this viewer gets. */
export function getStory(viewerId: number, id: number | string | undefined): StoredStory {
  const story = found(findStory(id), 'STORY_NOT_FOUND');
  const refusal = refusalFor(viewerId, story);
  return refusal ? refuse(403, refusal, { userId: story.createByUserId }) : story;
}

/** A member's stories of the last day, as far as the viewer may see them. */
export const currentStories = (viewerId: number, ownerId: number) =>
  stories().filter(
    (story) =>
      story.createByUserId === ownerId && story.createdAt > ago({ days: 1 }) && canSeeStory(viewerId, story),
  );

type Decorator = (story: StoredStory, viewerId: number) => object;

const decorators: Decorator[] = [];

/** Lets another topic add members of its own, such as `isHighlight`, to every story that goes out. */
export const decorateStories = (decorator: Decorator) => void decorators.push(decorator);

/** A story as the API sends it to this viewer. */
export function storyFor(viewerId: number, story: StoredStory) {
  const { id, createByUserId, content, createdAt, file, viewerIds } = story;
  const shownViewerIds = viewerId === createByUserId ? viewerIds : [];
  const record = {
    id,
    createByUserId,
    content,
    createdAt,
    files: [file],
    viewedUsers: shownViewerIds.map((memberId) => publicRecord(getMember(memberId))),
    viewedUsersCount: shownViewerIds.length,
    isHighlight: false,
  };
  return decorators.reduce((sent, decorate) => ({ ...sent, ...decorate(story, viewerId) }), record);
}
