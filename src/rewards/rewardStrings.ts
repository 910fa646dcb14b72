import { definePack } from '@/i18n/definePack';

export const rewardStrings = definePack({
  en: {
    streakLabel: 'Daily streak: {streak} days',
    counterLabel: '{amount} vCVQ — tap to see task ladder',
    goToStep: 'Go to {step}',
  },
});
