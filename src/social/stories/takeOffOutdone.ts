import { Fennik } from '@/core/api/Fennik';
import type { Unanswered } from '@/core/sending/unanswered';
import { readFileNames } from '@/core/upload/sentFiles';
import { HOUR_MS } from '@/lib/durations';

import { newStories } from './newStories';
import { fetchMyStories } from './storiesApi';
import type { StoryItem } from './StoryItem';

/** Each try uploads its picture anew, so its address tells what came of it. */
const isOf = ({ files: [file] }: StoryItem, { traces }: Unanswered) =>
  traces.some((trace) => readFileNames(trace.files).some(({ url }) => url && url === file?.url));

/** Takes off what a slow server has made of a story whose next try had got through by then. */
export async function takeOffOutdone(): Promise<void> {
  const mayArrive = ({ outdoneBy, at }: Unanswered) => outdoneBy && Date.now() - at < HOUR_MS;
  if (!(await newStories.listSent()).some(mayArrive)) return;
  const stories = await fetchMyStories();
  const tries = await newStories.listSent();
  const isExtra = (story: StoryItem) =>
    tries.some((one) => isOf(story, one) && stories.some(({ id }) => id === one.outdoneBy)) &&
    tries.every((one) => (one.outdoneBy ? !one.ofOthers.includes(story.id) : !isOf(story, one)));
  for (const { id } of stories.filter(isExtra)) await Fennik.deleteStory(id);
}
