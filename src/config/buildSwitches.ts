import { getFeature } from './appConfigStore';

const switches = {
  isOfflineWalletEnabled: true,
  isCryptoRewardsEnabled: true,
  isNetworkV3Enabled: true,
  isEngagementGamificationEnabled: true,
  isClaimVcvqBackendLive: true,
  isSendVcvqInternalLive: true,
  isSwapVcvqToCvqLive: false,
  isWithdrawVcvqLive: false,
  isPolCvqSwapVisible: true,
  isPayInEnabled: false,
  isMagicLinkVerifyRefEnabled: true,
  isDeferredAttributionEnabled: false,
  isIdentityServiceEnabled: true,
  isSocialGraphFeatureEnabled: true,
  isVerificationWebLinkEnabled: true,
  isWalletSwapEnabled: true,
};

export type BuildSwitches = typeof switches;

/**
 * For sandbox builds and tests, before the first screen draws. A switch never changes under a
 * mounted screen, which is why components may call the readers below while drawing.
 */
export function overrideBuildSwitches(overrides: Partial<BuildSwitches>) {
  Object.assign(switches, overrides);
}

export const getBuildSwitches = (): Readonly<BuildSwitches> => switches;

export const isOfflineWalletEnabled = () => switches.isOfflineWalletEnabled;
export const isCryptoRewardsEnabled = () => switches.isCryptoRewardsEnabled;
export const isNetworkV3Enabled = () => switches.isNetworkV3Enabled;
export const isEngagementGamificationEnabled = () => switches.isEngagementGamificationEnabled;
export const isClaimVcvqBackendLive = () => switches.isClaimVcvqBackendLive;
export const isSendVcvqInternalLive = () => switches.isSendVcvqInternalLive;
export const isSwapVcvqToCvqLive = () => switches.isSwapVcvqToCvqLive;
export const isWithdrawVcvqLive = () => switches.isWithdrawVcvqLive;
export const isPolCvqSwapVisible = () => switches.isPolCvqSwapVisible;
export const isPayInEnabled = () => switches.isPayInEnabled;
export const isMagicLinkVerifyRefEnabled = () => switches.isMagicLinkVerifyRefEnabled;
export const isDeferredAttributionEnabled = () => switches.isDeferredAttributionEnabled;
export const isIdentityServiceEnabled = () => switches.isIdentityServiceEnabled;
export const isSocialGraphFeatureEnabled = () => switches.isSocialGraphFeatureEnabled;
export const isVerificationWebLinkEnabled = () => switches.isVerificationWebLinkEnabled;
export const isWalletSwapEnabled = () => switches.isWalletSwapEnabled;

// These two follow the server. A component reads them with `useFeature`.
export const isVTokenSwapLive = () => getFeature('vtokenSwap');
export const isVTokenWithdrawLive = () => getFeature('vtokenWithdraw');

/** Chooses between two wordings of one sentence. This release does not name the token. */
export const cryptoWord = (_namingTheToken: string, neutral: string) => neutral;

/** Section eyebrows pass through here, so that a release can reword them in one place. */
export const sectionTag = (label: string) => label;

export const SOCIAL_REWARD_AMOUNTS_CVQ = { share: 1, signup: 10, storeOpen: 100, firstSale: 50 } as const;
export const SOCIAL_REWARD_DAILY_CAP_CVQ = 1000;
