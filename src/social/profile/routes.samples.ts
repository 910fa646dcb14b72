/*
 * Gives sample inputs for the routes of this folder, as one object or a list of variants per
 * route; the entry without params under ProfileHubView stands for the signed-in member.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ProfileHub: { pages: [['Stories'], ['Reposts'], ['Saved'], ['Drafts']] },
  ProfileHubView: [
    { params: { userId: '4' } },
    { way: 'one’s own' },
    { way: 'a member who has gone', params: { userId: '99999' } },
  ],
  MyFavourites: {
    pages: [['Following']],
    params: { screen: 'Followers', user_id: '1', followCount: { follower: 10, following: 8 } },
  },
  BlockedUser: { member: 'jonas' },
  FollowRequests: { member: 'elena' },
  SuggestedUser: {},
  UsersLikedPost: { pages: [['❤️']], params: { post: { id: '101' } } },
  ProfileVerification: {},
};
