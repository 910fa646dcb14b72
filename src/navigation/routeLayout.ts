import { extraScreens } from './extraScreens';
import type { RouteName } from './RouteParams';
import { screens } from './screens';

/** Boot, lock and tutorial: the root stack alone registers these. */
export const ROOT_ONLY_ROUTES: readonly RouteName[] = [
  screens.initial,
  screens.auth,
  screens.app,
  screens.EnableSetting,
  screens.EnablePin,
  screens.SecurityFlow,
  screens.Tutorial,
  screens.RecoverySecurityPin,
];

/** Registered by the root stack and by the signed-in stack, so that they open from either side. */
export const SHARED_ROOT_ROUTES: readonly RouteName[] = [
  screens.walletOnboardingWelcome,
  screens.walletOnboardingAuth,
  screens.walletOnboardingCreating,
  screens.walletOnboardingClaim,
  screens.walletOnboardingDone,
  screens.walletOnboardingProgress,
  screens.legalDocument,
  screens.corvantaPayHome,
  screens.giftCards,
  screens.survey,
  screens.bankOrders,
  screens.walletStatement,
  screens.seasonGame,
  screens.movaroHome,
  screens.movaroTitle,
  screens.movaroPlayer,
  screens.corvEatHome,
  screens.corvEatRestaurant,
  screens.corvEatCheckout,
  screens.corvEatOrder,
  screens.corvEatOrders,
  screens.zibboDriveOrder,
  screens.corvXHome,
  screens.corvXRide,
  screens.corvXRides,
  screens.staysProperty,
  screens.staysBookings,
  screens.staysHost,
  screens.staysHostApply,
  screens.staysPropertyForm,
  screens.walletExportKey,
  screens.walletSwapPolForCvq,
  screens.walletSwapVToken,
  screens.walletWithdrawVToken,
  screens.walletBackupMnemonic,
  screens.walletVerifyMnemonic,
  screens.walletConfirmBackup,
  screens.walletReceive,
  screens.walletLegacyMigration,
  screens.walletSendInternal,
  screens.walletTxHistory,
  screens.walletAssetDetail,
  extraScreens.bankingHome,
  extraScreens.corvantaBank,
  screens.myGroup,
  screens.connectSocials,
  screens.fennikReelCapture,
  screens.createPostGallery,
  screens.banubaEffects,
  screens.dashboardStats,
  screens.rewardsFeed,
  screens.foundingAmbassador,
];

/** The sign-in stack, first screen first. */
export const AUTH_ROUTES: readonly RouteName[] = [
  screens.landing,
  screens.login,
  screens.signup,
  screens.checkInbox,
  screens.sessionExpired,
  screens.accountSuspended,
  screens.completeProfile,
  screens.forgotPassword,
  screens.otpVerification,
  screens.verifyOTP,
  screens.RESETPASSWORD,
];

/** The tabs that seller mode lacks. */
export const BUYER_TAB_ROUTES = [
  extraScreens.buyerHome,
  screens.fennik,
  screens.zibbo,
  screens.corvNewsTab,
  screens.menu,
] as const;

/** The tabs of both modes. */
export const TAB_ROUTES = [
  ...BUYER_TAB_ROUTES,
  screens.nfts,
  extraScreens.sellerHome,
  screens.Orders,
  screens.product,
  extraScreens.sellerAdsTab,
] as const;

export type TabName = (typeof TAB_ROUTES)[number];

/** The tabs that hold a stack, each with its first screen. */
export const FIRST_SCREEN_OF_TAB = {
  [extraScreens.buyerHome]: screens.home,
  [screens.zibbo]: screens.zibboHome,
  [screens.menu]: screens.profileHub,
  [extraScreens.sellerHome]: screens.sellerHomepage,
} as const;

export type TabWithStack = keyof typeof FIRST_SCREEN_OF_TAB;

const PARENTS = new Map<string, readonly string[]>([
  ...ROOT_ONLY_ROUTES.map((name) => [name, []] as const),
  ...AUTH_ROUTES.map((name) => [name, [screens.auth]] as const),
  ...Object.entries(FIRST_SCREEN_OF_TAB).map(
    ([tab, first]) => [first, [screens.app, screens.bottomTab, tab]] as const,
  ),
  ...TAB_ROUTES.map((name) => [name, [screens.app, screens.bottomTab]] as const),
]);

/** The routes that lead from the root stack to the navigator that holds `name`, outermost first. */
export const parentsOf = (name: string): readonly string[] => PARENTS.get(name) ?? [screens.app];

export function holdsNavigator(name: string): boolean {
  return (
    name === screens.app || name === screens.auth || name === screens.bottomTab || name in FIRST_SCREEN_OF_TAB
  );
}

/** Newcomers read the legal texts before they sign up, so those open to anybody. */
export const isSignedInRoute = (name: string) =>
  name === screens.app || (parentsOf(name)[0] === screens.app && name !== screens.legalDocument);
