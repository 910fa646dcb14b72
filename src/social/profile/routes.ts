/*
 * Adds the parameter types of the profile routes to the shared RouteParams interface and maps
 * their screen names to components. The components are reached through dynamic imports inside
 * load, so a screen's module is not evaluated until its loader runs. The two parts belong
 * together: a route added to the table also needs its entry in the interface.
 */
import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';
import type { Post } from '@/social/post/Post';

import type { FollowCount } from './hub/fetchFollowCount';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    ProfileHub: undefined;
    /** Without `userId`, the signed-in member. */
    ProfileHubView: { userId?: Id } | undefined;
    MyFavourites:
      | { screen?: 'Followers' | 'Followings'; user_id?: Id; followCount?: Partial<FollowCount> }
      | undefined;
    BlockedUser: undefined;
    FollowRequests: undefined;
    SuggestedUser: undefined;
    /**
     * The id is enough, so a caller can open the list without holding the whole post.
     */
    UsersLikedPost: { post: Pick<Post, 'id'> };
    ProfileVerification: undefined;
  }
}

/**
 * Shared by both hub routes, which therefore show the same component.
 */
const loadHub = async () => (await import('./hub/ProfileHub')).ProfileHub;

export const routes: Routes = {
  [screens.profileHub]: { load: loadHub, stack: screens.menu },
  [screens.profileHubView]: { load: loadHub },
  [screens.myFavourites]: {
    load: async () => (await import('./follows/FollowerFollowing')).FollowerFollowing,
  },
  [screens.blockedUser]: { load: async () => (await import('./people/BlockedUser')).BlockedUser },
  [screens.followRequests]: {
    load: async () => (await import('./requests/FollowRequestsScreen')).FollowRequestsScreen,
  },
  [screens.suggestedUser]: { load: async () => (await import('./people/SuggestedUser')).SuggestedUser },
  [screens.usersLikedPost]: { load: async () => (await import('./reactions/UsersLikedPost')).UsersLikedPost },
  [screens.profileVerification]: {
    load: async () => (await import('./verification/VerificationScreen')).VerificationScreen,
  },
};
