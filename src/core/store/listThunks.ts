/*
 * Fills the list and selection fields of the store through thunks that share one builder. Each
 * thunk turns its argument into a plain action, dispatches it synchronously and then calls an
 * optional callback. The post list and the selections come from the caller, while people, media,
 * locations and notifications are samples made here, so no request is sent.
 */
import type { UnknownAction } from '@reduxjs/toolkit';

import type { AppThunk } from './AppThunk';
import {
  setFollowersList,
  setFollowingsList,
  setLocationList,
  setMediaList,
  setNotificationList,
  setSelectedLocation,
} from './slices/appActions';
import type {
  AppState,
  ListedLocation,
  ListedMedia,
  ListedPerson,
  ListedPost,
  NotificationSection,
} from './slices/AppState';
import { setPostList, setSelectedPost } from './slices/postListActions';

// The older list screens have no endpoint. What they show says plainly that it is a sample.
const samplePeople = (count: number): ListedPerson[] =>
  Array.from({ length: count }, (_, index) => ({
    id: String(index + 1),
    name: `Sample member ${index + 1}`,
    username: `sample${index + 1}`,
    userProfilePicture: '',
    isJoined: false,
  }));

const SAMPLE_LOCATIONS: ListedLocation[] = ['London', 'Madrid', 'Milan', 'Mumbai', 'Paris', 'Rome'].map(
  (name) => ({ id: name, name }),
);

const SAMPLE_MEDIA: ListedMedia[] = ['1', '2', '3'].map((id) => ({ id, url: '' }));

const SAMPLE_NOTIFICATIONS: NotificationSection[] = [
  {
    id: 'sample',
    title: 'Sample',
    data: [
      { id: 1, image: '', username: 'Sample', status: 'This is a sample, not a real notification.' },
      { id: 2, image: '', username: 'Sample', status: 'Swipe a sample to delete it.' },
    ],
  },
];

/**
 * `toAction` runs at dispatch, not when the thunk is created. Where `Argument` is `void` it can be
 * left out, but a callback still goes second, as in `getMediaListAction(undefined, onDone)`.
 */
function listThunk<Argument = void>(toAction: (argument: Argument) => UnknownAction) {
  return (argument: Argument, onDone?: () => void): AppThunk<void> =>
    (dispatch) => {
      dispatch(toAction(argument));
      // Called after the dispatch has returned, so the callback can already read the new state; it
      // is skipped if the dispatch throws.
      onDone?.();
    };
}

export const getPostListAction = listThunk(({ list }: { list: ListedPost[] }) => setPostList(list));
export const getSelectedPostAction = listThunk<ListedPost | null>(setSelectedPost);
export const getSelectedLocationAction = listThunk<AppState['selectedLocation']>(setSelectedLocation);
/**
 * Builds new objects at each dispatch, with ids "1" to "5". The followings below reuse "1" and
 * "2", so an id does not tell the two lists apart.
 */
export const getFollowersListAction = listThunk(() => setFollowersList(samplePeople(5)));
export const getFollowingsListAction = listThunk(() => setFollowingsList(samplePeople(2)));
export const getMediaListAction = listThunk(() => setMediaList(SAMPLE_MEDIA));
export const getLocationListAction = listThunk(() => setLocationList(SAMPLE_LOCATIONS));
export const getNotificationListAction = listThunk(() => setNotificationList(SAMPLE_NOTIFICATIONS));
