/*
 * Supplies the navigation entries of ten reward pages. The interface below joins the app's shared
 * list of route parameters, and the exported table maps each screen's name to a loader. A page's
 * module is imported when its loader runs, so listing a page here does not by itself evaluate its
 * code.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Declaration merging adds these keys to the shared interface. Undefined means that the screen
 * takes no parameters.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    MyGroup: undefined;
    ConnectSocials: undefined;
    OnboardingLadder: undefined;
    FairLaunchDashboard: undefined;
    CorvantaFund: undefined;
    Survey: undefined;
    DashboardStats: undefined;
    RewardsFeed: undefined;
    FoundingAmbassadorLeaderboard: undefined;
    SeasonGame: undefined;
  }
}

/**
 * Each loader picks a named export from its module, so renaming a page component means changing
 * its entry here too.
 */
export const routes: Routes = {
  [screens.myGroup]: { load: async () => (await import('./group/MyGroupPage')).MyGroupPage },
  [screens.connectSocials]: {
    load: async () => (await import('./socials/ConnectSocialsPage')).ConnectSocialsPage,
  },
  [screens.onboardingLadder]: {
    load: async () => (await import('./ladder/OnboardingLadderScreen')).OnboardingLadderScreen,
  },
  [screens.fairLaunchDashboard]: {
    load: async () => (await import('./fairLaunch/FairLaunchDashboard')).FairLaunchDashboard,
  },
  [screens.corvantaFund]: { load: async () => (await import('./fund/CorvantaFund')).CorvantaFund },
  [screens.survey]: { load: async () => (await import('./survey/SurveyScreen')).SurveyScreen },
  [screens.dashboardStats]: {
    load: async () => (await import('./dashboard/DashboardStatsPage')).DashboardStatsPage,
  },
  [screens.rewardsFeed]: {
    load: async () => (await import('./feed/RewardsFeedPage')).RewardsFeedPage,
  },
  [screens.foundingAmbassador]: {
    load: async () =>
      (await import('./ambassadors/FoundingAmbassadorLeaderboard')).FoundingAmbassadorLeaderboard,
  },
  [screens.seasonGame]: {
    load: async () => (await import('./season/game/SeasonGameScreen')).SeasonGameScreen,
  },
};
