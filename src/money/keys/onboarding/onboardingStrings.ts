/*
 * Defines the texts of wallet onboarding as one pack with an English table, which the welcome and
 * progress screens read by key through `usePack`. The labels of the four steps are kept apart, in
 * `STEP_LABELS`, so a change of wording during the set-up may touch both places.
 */
import { definePack } from '@/i18n/definePack';

export const onboardingStrings = definePack({
  en: {
    obFirstWallet: 'Your first wallet',
    obContinue: 'Continue',
    obWalletAddress: 'Wallet address',
    obSignInOrCreate: 'Sign in or create a wallet',
    obAuthMethods: 'Use your e-mail, a social account or a wallet that you already have.',
    obConnecting: 'Connecting…',
    obPreparing: 'Preparing your wallet',
    obSettingUp: 'Setting up your wallet',
    obTakingLonger: 'This is taking longer than usual. Keep waiting, or cancel and finish later.',
    obSomethingWrong: 'Something went wrong',
    obRetry: 'Retry',
    obCancelForNow: 'Cancel for now',
    obCompleteLater: 'You can finish setting up your wallet any time from Corvanta Pay.',
    obEarnVcvq: 'Earn vCVQ',
    obLoadingTasks: 'Loading your tasks…',
    obTasksUnavailable: 'Tasks unavailable',
    obWalletReady: 'Your wallet is ready',
    obWalletAddressLabel: 'Your wallet address',
    obViewOnPolygonScan: 'View on PolygonScan',
  },
});
