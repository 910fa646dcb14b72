import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ProfileHub: {},
  ProfileHubView: { params: { userId: '4' } },
  MyFavourites: {
    params: { screen: 'Followers', user_id: '1', followCount: { follower: 10, following: 8 } },
  },
  BlockedUser: { member: 'jonas' },
  FollowRequests: { member: 'elena' },
  SuggestedUser: {},
  UsersLikedPost: { params: { post: { id: '101' } } },
  ProfileVerification: {},
};
