/*
 * Shows the story named by the home route's parameters in a full-screen layer, as a player or as a
 * notice. The parameters decide whether it is open: closing sets `storyId` to `NO_STORY`, the load
 * key changes, and `openStoryLink` answers that id with an empty result.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';

import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { openProfile } from '@/social/post/postNavigation';
import { StoryListItem } from '@/social/stories/player/StoryListItem';

import { openStoryLink } from './openStoryLink';
import { StoryNotice } from './StoryNotice';
import { SwipeAwayModal } from './SwipeAwayModal';

const NO_STORY = -1;

/** The story that a link or a push leads to, or the reason why it stays closed. */
export function LinkedStory() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const { storyId, useId: authorId = NO_STORY, time } = useRouteParams(screens.fennik);
  // With `time` in the key, the same story is asked for again when a link brings a different time.
  const { author, refusal } = useLoad([ONCE, storyId, time], () => openStoryLink(storyId)).data ?? {};
  if (!author && !refusal) return null;

  const close = () => navigation.setParams({ storyId: NO_STORY });

  // Closes first, so that the layer does not stay over the profile. Without an author id it only
  // closes.
  function openAuthor() {
    close();
    if (authorId !== NO_STORY) openProfile(String(authorId));
  }

  return (
    <SwipeAwayModal onClose={close}>
      {refusal && <StoryNotice refusal={refusal} onClose={close} onFollow={openAuthor} />}
      {author && <StoryListItem stories={author} onFinish={close} onClosePress={close} />}
    </SwipeAwayModal>
  );
}
