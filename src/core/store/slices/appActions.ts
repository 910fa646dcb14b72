/*
 * Defines actions for the user, settings, chats, shop data and notifications, mostly typed by the
 * AppState field they carry. Plain creators take the payload as their one argument; those with a
 * prepare function build it from what they are given. The type strings often differ from the
 * creator's name, so match on the creator rather than on a guessed string.
 */
import { createAction } from '@reduxjs/toolkit';

import { noteSignedIn } from '@/config/ads/noteSignedIn';
import type { User } from '@/core/user/User';
import type { Id } from '@/lib/sameId';
import { crashReporter } from '@/platform/crashReporter';

import type { AppState, ChatList } from './AppState';

/** Lays a record, or some members of one, over the signed-in user. Building it also tells the crash reporter and ad measurement. */
export const updateUser = createAction('LOGIN_ACTION', (user: Partial<User>) => {
  // A partial record without an id leaves the crash reporter's user as it was.
  if (user.id) crashReporter.setUser(user.id);
  // Not awaited, so the action is ready without waiting for this call to finish.
  void noteSignedIn(user);
  return { payload: user };
});

/**
 * Takes the user out of its wrapper; given none, the payload is undefined, which a reducer must
 * allow for.
 */
export const editUser = createAction('SET_USER', ({ user }: { user?: Partial<User> }) => ({ payload: user }));

export const updateToken = createAction<string>('UPDATE_AUTH_TOKEN');

export const setAppTheme = createAction<AppState['theme']>('SET_THEME');
/**
 * Carries a boolean, where setAppTheme carries 'dark' or 'light'.
 */
export const setTheme = createAction<boolean>('IS_LIGHT');
export const setMuteVideo = createAction<boolean>('SET_MUTE_VIDEO');
export const setIsStoryPlaying = createAction<boolean>('SET_IS_STORY_PLAYING');
export const scrollToTop = createAction<boolean>('SET_SCROLL');
export const setMyCountry = createAction<string>('SET_COUNTRY');
/**
 * Carries the country list itself; dispatching it fetches nothing.
 */
export const getCountryData = createAction<AppState['countryList']>('GET_COUNTRY_DATA');

export const setSingleChatList = createAction<ChatList>('GET_SINGLE_CHAT_LIST');
export const setZibboChatList = createAction<ChatList>('GET_ZIBBO_CHAT_LIST');
export const setGroupChatList = createAction<ChatList>('GET_GROUP_CHAT_LIST');
export const setArchivedChatList = createAction<ChatList>('GET_ARCHIVED_CHAT_LIST');
export const setUnseenChat = createAction<number>('SET_UNSEEN_CHAT');

/**
 * The payload may be null, as prices may in AppState.
 */
export const setPrices = createAction<AppState['prices']>('SET_PRICES');
export const storeDetails = createAction<AppState['storeDetails']>('STORE_DETAILS');
export const setSellerInfo = createAction<AppState['sellerInfo']>('SET_SELLER_INFO');
export const setAnalytics = createAction<AppState['analytics']>('SET_ANALYTICS');

export const setLocationList = createAction<AppState['locationList']>('LOCATION_LIST');
export const setSelectedLocation = createAction<AppState['selectedLocation']>('SELECTED_LOCATION');
export const setFollowersList = createAction<AppState['followersList']>('FOLLOWERS_LIST');
export const setFollowingsList = createAction<AppState['followingsList']>('FOLLOWINGS_LIST');
export const setMediaList = createAction<AppState['mediaList']>('MEDIA_LIST');

export const setNotificationList = createAction<AppState['notificationList']>('NOTIFICATION_LIST');
export const deleteAllNotification = createAction('DELETE_ALL_NOTIFICATION');
/**
 * Takes two ids, the section first, and so needs a prepare function to pack them into one payload.
 */
export const deleteNotification = createAction('DELETE_NOTIFICATION', (sectionId: Id, id: Id) => ({
  payload: { sectionId, id },
}));
