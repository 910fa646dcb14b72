/*
 * Plays the member's stories and runs the actions on one of them. A single task value decides
 * which sheet is up and, together with focus, whether the story is paused. Choosing a story opens
 * the options, whose rows either move the task on or replace the screen, and ending the task lets
 * playback continue.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { Fennik } from '@/core/api/Fennik';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStrings } from '@/i18n/useStrings';
import { navigate, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { useRouteParams } from '@/navigation/useRouteParams';
import { DeleteStory } from '@/social/post/options/DeleteStory';
import { openProfile } from '@/social/post/postNavigation';
import { AddToHighlightSheet } from '@/social/stories/highlights/AddToHighlightSheet';
import { reportSeen, shareStory } from '@/social/stories/storyActions';
import { isStoryOf, type StoryItem } from '@/social/stories/StoryItem';
import { toast } from '@/ui/toast';

import { StoryContainer } from './StoryContainer';
import { Yourstorymodel } from './Yourstorymodel';

/** What the member is doing with a story. It waits meanwhile. */
type Task = 'choosing' | 'highlighting' | 'sharing' | 'deleting';

export function StoryScreen() {
  const { data, onRefreshMyStory, readOnly, userProfile } = useRouteParams(screens.Yourstory);
  const { somethingWrong } = useStrings();
  const me = useCurrentUser();
  const isFocused = useIsFocused();
  const leave = useLeaveScreen();
  // Stays set after a task ends, so the highlight sheet and the confirmation remain mounted and
  // are shown or hidden by their visible flags. The next choice overwrites it.
  const [chosen, setChosen] = useState<StoryItem>();
  const [task, setTask] = useState<Task>();
  const endTask = () => setTask(undefined);

  // Leaves first and reports afterwards without waiting, so a slow report does not delay the exit.
  // Without a story it just leaves.
  function complete(watchedToEnd?: StoryItem) {
    leave();
    if (watchedToEnd) void reportSeen(watchedToEnd.id);
  }

  function choose(story: StoryItem) {
    setChosen(story);
    setTask('choosing');
  }

  function openAuthor() {
    leave();
    openProfile(userProfile?.id ?? me?.id);
  }

  // The options sheet calls endTask as it goes and runs this after it, so the task set here is not
  // cleared again and the story stays paused until the sharing is over.
  async function share({ id }: StoryItem) {
    setTask('sharing');
    await shareStory(me?.id ?? '', id);
    endTask();
  }

  // On failure the task remains "deleting", which keeps the confirmation open. Only a success
  // refreshes the list, ends the task and leaves.
  async function remove({ id }: StoryItem) {
    try {
      await answerOrRepeat(['story', id], () => Fennik.deleteStory(id));
    } catch {
      toast.show(somethingWrong);
      return;
    }
    onRefreshMyStory?.();
    endTask();
    leave();
  }

  // Opening the viewers takes focus away, which pauses the story though no task is set. The
  // options sheet is mounted only while choosing, and its highlight row is offered only for a
  // story of the member's own.
  return (
    <>
      <StoryContainer
        data={data}
        userProfile={userProfile ?? me ?? {}}
        readOnly={readOnly}
        pauseStory={task !== undefined || !isFocused}
        onComplete={complete}
        onPressMore={choose}
        onUserClick={openAuthor}
        onPressViewedUser={(indexPage) => navigate(screens.viewedStory, { data, indexPage })}
        onRefreshMyStory={onRefreshMyStory}
      />
      {chosen && task === 'choosing' && (
        <Yourstorymodel
          onGone={endTask}
          onAddToHighlights={isStoryOf(me?.id, chosen) ? () => setTask('highlighting') : undefined}
          onShareStory={() => share(chosen)}
          onShareAsPost={() => replace(screens.createPost, { paramsData: { files: chosen.files } })}
          onPressDeleteStory={() => setTask('deleting')}
        />
      )}
      {chosen && (
        <>
          <AddToHighlightSheet visible={task === 'highlighting'} storyId={chosen.id} onClose={endTask} />
          <DeleteStory
            isVisible={task === 'deleting'}
            onClose={endTask}
            onPressDelete={() => remove(chosen)}
          />
        </>
      )}
    </>
  );
}
