import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  OnboardingLadder: {},
  DashboardStats: {},
  RewardsFeed: {},
  FoundingAmbassadorLeaderboard: {},
};
