/*
 * Supplies sample params for the story screens, all built from the same two stories. Yourstory has
 * two variants, the member's own and the read-only one of somebody else.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

import type { StoryItem } from './StoryItem';

/**
 * `viewedUsersCount` matches the two viewers listed. The second has no full name, so that case is
 * shown too.
 */
const story = (id: string, photo: string): StoryItem => ({
  id,
  content: 'Planning the weekend',
  files: [{ url: `/files/seed/photos/${photo}.jpg`, mimetype: 'image/jpeg', filename: `${photo}.jpg` }],
  viewedUsers: [
    { id: '2', username: 'liam', fullName: 'Liam Carter' },
    { id: '3', username: 'sofia' },
  ],
  viewedUsersCount: 2,
  isHighlight: false,
});

const data = [story('701', 'lavender-field'), story('702', 'houseplants')];

export const samples: RouteSamples = {
  Yourstory: [
    { params: { data } },
    { way: 'of somebody else', params: { data, readOnly: true, userProfile: { id: '2', username: 'liam' } } },
  ],
  ViewedStory: { params: { data, indexPage: 1 } },
  FriendStory: {},
};
