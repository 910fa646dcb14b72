/*
 * Plays a fixed set of sample pictures in the story container, with an options sheet beside it.
 * The stories are built in memory when the screen mounts. While the options are visible the story
 * is paused, and both its end and a tap on the user leave the screen.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { env } from '@/env';
import { usePack } from '@/i18n/usePack';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { StoryContainer } from '@/social/stories/own/StoryContainer';
import type { StoryItem } from '@/social/stories/StoryItem';
import { storyStrings } from '@/social/stories/storyStrings';
import { useSheet } from '@/ui/overlays/useSheet';

import { FriendStoryModel } from './FriendStoryModel';

const PICTURES = ['snow-peaks', 'sailing', 'city-dawn'];
const AGE_MINUTES = 24;

const pictureUrl = (name: string) => `${env.mediaOrigin}/seed/photos/${name}.jpg`;

/**
 * Each story is dated 24 minutes back: opened at 12:00, it says 11:36.
 */
const sampleStories = () =>
  PICTURES.map((name): StoryItem => ({
    id: name,
    content: '',
    createdAt: dayjs().subtract(AGE_MINUTES, 'minute').toISOString(),
    files: [{ url: pictureUrl(name), mimetype: 'image/jpeg', filename: name }],
    viewedUsers: [],
    viewedUsersCount: 0,
    isHighlight: false,
  }));

/** A sample of how a friend's story looks. Nothing on it reaches the server. */
export function FriendStory() {
  const strings = usePack(storyStrings);
  // Passed as an initialiser, so the samples are built on mount and keep their identity and times
  // when the options sheet causes a render.
  const [stories] = useState(sampleStories);
  const options = useSheet();
  const leave = useLeaveScreen();

  return (
    <>
      <StoryContainer
        data={stories}
        userProfile={{ firstName: strings.yourStory, avatarUrl: pictureUrl('aurora') }}
        pauseStory={options.visible}
        onComplete={leave}
        onPressMore={options.open}
        onUserClick={leave}
      />
      <FriendStoryModel isVisible={options.visible} onClose={options.close} />
    </>
  );
}
