/*
 * Gives the Hindi texts for choosing a username and for following.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

/**
 * The body names the same five actions as the English one, so the two lists should change
 * together.
 */
export const profile: Translation<typeof english> = {
  chooseUsernameBody: 'Corvanta पर पोस्ट, टिप्पणी, पसंद, फ़ॉलो या मैसेज करने के लिए यूज़रनेम चुनें।',
  chooseUsernameCta: 'यूज़रनेम चुनें',
  chooseUsernameTitle: 'शामिल होने के लिए यूज़रनेम चुनें',
  pvRequestSent: 'अनुरोध भेजा गया',
  title_follow: 'फ़ॉलो करें',
  title_unfollow: 'अनफ़ॉलो करें',
  followers: 'फ़ॉलोअर',
};
