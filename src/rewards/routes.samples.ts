/*
 * Maps the names of the rewards routes to empty sample objects, so none carries a value.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  MyGroup: {},
  ConnectSocials: {},
  OnboardingLadder: {},
  FairLaunchDashboard: {},
  CorvantaFund: {},
  Survey: {},
  DashboardStats: {},
  RewardsFeed: {},
  FoundingAmbassadorLeaderboard: {},
  SeasonGame: {},
};
