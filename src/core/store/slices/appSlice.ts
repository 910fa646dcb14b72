/*
 * Builds the reducer for the app-wide state, from the user and posts to chats, notifications and
 * settings. Plain fields are wired to their actions through `set`, the post list cases come from
 * addPostListCases, and the user record and notification deletion have logic of their own. The
 * cases work on Immer drafts, so an assignment in them produces a new state and leaves the old one
 * as it was.
 */
import { createReducer, type PayloadAction } from '@reduxjs/toolkit';

import { fieldSetter } from '@/core/store/fieldSetter';
import type { User } from '@/core/user/User';
import { sameId } from '@/lib/sameId';

import { addPostListCases } from './addPostListCases';
import * as actions from './appActions';
import type { AppState, ChatList } from './AppState';

/**
 * The four chat lists start with this same object. Changes go through Immer drafts, so altering
 * one list does not alter the others.
 */
const emptyChatList: ChatList = {
  list: [],
  pagination: { currentPage: 1, firstPage: 1, lastPage: 1, limit: 1, total: 1 },
};

export const initialAppState: AppState = {
  user: null,
  userToken: '',
  postList: [],
  selectedPost: null,
  locationList: [],
  selectedLocation: null,
  followersList: [],
  followingsList: [],
  mediaList: [],
  notificationList: [],
  prices: null,
  countryList: [],
  storeDetails: null,
  shouldScroll: false,
  is_Light: false,
  singleChatList: emptyChatList,
  zibboChatList: emptyChatList,
  groupChatList: emptyChatList,
  archivedChatList: emptyChatList,
  unseenChat: 0,
  muteVideo: true,
  isStoryPlaying: false,
  myCountry: '',
  sellerInfo: {},
  analytics: {},
  theme: 'dark',
};

const set = fieldSetter<AppState>();

/**
 * The presence of an id is what marks a record as whole; the other fields are not looked at.
 */
const isWholeUser = (user: Partial<User>): user is User => user.id !== undefined;

/** Another member's record replaces the held one, so that a role or a wallet address never passes on. */
function mergeUser(state: AppState, { payload: changes = {} }: PayloadAction<Partial<User> | undefined>) {
  // With no user held, a record with an id is stored and one without is dropped. With member 1
  // held, { id: '1', username: 'ada2' } is merged and the role stays, while a record with id '2'
  // replaces everything. An absent payload counts as {} and changes nothing.
  if (isWholeUser(changes) && !sameId(changes.id, state.user?.id)) state.user = changes;
  else if (state.user) Object.assign(state.user, changes);
}

export const appReducer = createReducer(initialAppState, (builder) => {
  // Redux Toolkit wants addCase calls ahead of matchers and default cases, so this helper may add
  // nothing but cases while others follow it.
  addPostListCases(builder);
  builder
    .addCase(actions.updateUser, mergeUser)
    .addCase(actions.editUser, mergeUser)
    .addCase(actions.updateToken, set('userToken'))
    .addCase(actions.setAppTheme, set('theme'))
    .addCase(actions.setTheme, set('is_Light'))
    .addCase(actions.setMuteVideo, set('muteVideo'))
    .addCase(actions.setIsStoryPlaying, set('isStoryPlaying'))
    .addCase(actions.scrollToTop, set('shouldScroll'))
    .addCase(actions.setMyCountry, set('myCountry'))
    .addCase(actions.getCountryData, set('countryList'))
    .addCase(actions.setSingleChatList, set('singleChatList'))
    .addCase(actions.setZibboChatList, set('zibboChatList'))
    .addCase(actions.setGroupChatList, set('groupChatList'))
    .addCase(actions.setArchivedChatList, set('archivedChatList'))
    .addCase(actions.setUnseenChat, set('unseenChat'))
    .addCase(actions.setPrices, set('prices'))
    .addCase(actions.storeDetails, set('storeDetails'))
    .addCase(actions.setSellerInfo, set('sellerInfo'))
    .addCase(actions.setAnalytics, set('analytics'))
    .addCase(actions.setLocationList, set('locationList'))
    .addCase(actions.setSelectedLocation, set('selectedLocation'))
    .addCase(actions.setFollowersList, set('followersList'))
    .addCase(actions.setFollowingsList, set('followingsList'))
    .addCase(actions.setMediaList, set('mediaList'))
    .addCase(actions.setNotificationList, set('notificationList'))
    .addCase(actions.deleteAllNotification, (state) => {
      state.notificationList = [];
    })
    .addCase(actions.deleteNotification, (state, { payload }) => {
      // An unknown section ends the case before anything is written, which keeps the state's
      // identity.
      const section = state.notificationList.find(({ id }) => sameId(id, payload.sectionId));
      if (!section) return;
      section.data = section.data.filter(({ id }) => !sameId(id, payload.id));
      // An emptied section is removed as a whole. Its index is sure to be found, because find and
      // indexOf meet the same draft objects in the list.
      if (section.data.length === 0)
        state.notificationList.splice(state.notificationList.indexOf(section), 1);
    });
});
