import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { isVideoStory, storyPoster, type StoryItem } from '@/social/stories/StoryItem';

import { deliverOnce } from './deliverOnce';
import { fetchPrivateRoom } from './roomsApi';

/** Posts a reply into the direct chat with the story's owner. */
export async function sendStoryReply(ownerId: string, story: StoryItem, content: string): Promise<void> {
  const room = await fetchPrivateRoom(ownerId);
  if (!room) throw new Error('The answer holds no room');
  const reply = {
    content,
    mediaType: 'STORY_REPLY',
    file: story.files[0]?.url,
    fileThumb: storyPoster(story),
    meta: { storyId: story.id, storyOwnerId: ownerId, storyIsVideo: isVideoStory(story) },
  };
  // Whoever is told that it failed, though only the answer got lost, writes again in the chat.
  await againAfterDrop(() => deliverOnce(room.id, reply));
}
