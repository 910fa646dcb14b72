import { isVideoStory, storyPoster, type StoryItem } from '@/social/stories/StoryItem';

import { deliverOnce } from './deliverOnce';
import { fetchPrivateRoom } from './roomsApi';

/** Posts a reply into the direct chat with the story's owner. */
export async function sendStoryReply(ownerId: string, story: StoryItem, content: string): Promise<void> {
  const room = await fetchPrivateRoom(ownerId);
  if (!room) throw new Error('The answer holds no room');
  await deliverOnce(room.id, {
    content,
    mediaType: 'STORY_REPLY',
    file: story.files[0]?.url,
    fileThumb: storyPoster(story),
    meta: { storyId: story.id, storyOwnerId: ownerId, storyIsVideo: isVideoStory(story) },
  });
}
