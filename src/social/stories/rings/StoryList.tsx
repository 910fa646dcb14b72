import { useRef, useState } from 'react';

import { StoryAdBubble } from '@/ads/embed/StoryAdBubble';
import { useStore } from '@/lib/useStore';
import { StoryViewer } from '@/social/stories/player/StoryViewer';
import { reportSeen } from '@/social/stories/storyActions';
import type { StoryUser } from '@/social/stories/StoryUser';

import { AddStoryItem } from './AddStoryItem';
import { StoryCircleListView } from './StoryCircleListView';
import { RING_PICTURE_SIZE } from './StoryRing';
import { getOtherStory, markRingSeen, otherStories } from './storyRings';
import { useRefreshStoryUsers } from './storyUsers';

/** The row of rings, and the viewer that a ring opens. */
export function StoryList() {
  const members = useStore(otherStories);
  // The viewer keeps the members that it opened with, whatever a reload brings meanwhile.
  const [opened, setOpened] = useState<{ members: StoryUser[]; firstPage: number }>();
  const reports = useRef<Promise<void>[]>([]);
  useRefreshStoryUsers();

  function close() {
    // Nothing that was opened since.
    setOpened((now) => (now === opened ? undefined : now));
    // The new order depends on the views, so the server must have them first.
    void Promise.all(reports.current.splice(0)).then(getOtherStory);
  }

  return (
    <>
      <StoryCircleListView
        data={members}
        listHeaderComponent={<AddStoryItem />}
        afterThird={<StoryAdBubble size={RING_PICTURE_SIZE} />}
        handleStoryItemPress={(firstPage) => setOpened({ members, firstPage })}
      />
      {opened && (
        <StoryViewer
          {...opened}
          onMemberSeen={markRingSeen}
          onStorySeen={({ story }) => reports.current.push(reportSeen(story.id))}
          onRefreshStory={getOtherStory}
          onClose={close}
        />
      )}
    </>
  );
}
