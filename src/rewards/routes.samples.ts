import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  MyGroup: {},
  ConnectSocials: {},
  OnboardingLadder: {},
  DashboardStats: {},
  RewardsFeed: {},
  FoundingAmbassadorLeaderboard: {},
};
