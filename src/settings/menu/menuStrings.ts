/*
 * Holds the wording of the account menu, from the profile and money entries to logging out and
 * deleting the account. English defines the full set of keys, while the seven other languages each
 * give just `helpAndSupport` and `payHome`. Texts with slots are completed by the code that shows
 * them, so the slot names are part of the contract.
 */
import { definePack } from '@/i18n/definePack';

/**
 * `useAccountActions` fills `{n}` in `acctLogoutAllConfirm` with the number of saved accounts: 3
 * gives "Log out of all 3 accounts on this phone?".
 */
export const menuStrings = definePack({
  en: {
    eyebrow: 'Your account',
    title: 'Menu',
    editProfile: 'Edit profile',
    helpAndSupport: 'Help & Support',
    userLookup: 'User lookup',
    sellerMode: 'Switch to selling',
    buyerMode: 'Switch to shopping',
    money: 'Money',
    payHome: 'Corvanta Pay',
    payHomeSub: 'Your balance, transfers and activity',
    euroAccount: 'Euro account',
    euroNone: 'Not opened yet',
    euroPending: 'Being set up',
    euroActive: 'Active',
    explore: 'Explore',
    assistant: 'CorvAI',
    meetingRooms: 'Meeting rooms',
    prizeGame: 'Prize game',
    account: 'Account',
    logout: 'Log Out',
    acctLogoutAll: 'Log out of all accounts',
    acctLogoutAllConfirm: 'Log out of all {n} accounts on this phone?',
    deleteAccount: 'Delete account',
    deleteQuestion: 'Delete your account?',
    deleteWarning: 'Your profile, posts and stories will no longer be visible, and you will be signed out.',
    accountDeleted: 'Account Deleted',
    deleteFailed: 'Couldn’t delete your account. Please try again.',
    version: 'Corvanta {version} ({build})',
  },
  it: {
    helpAndSupport: 'Aiuto e assistenza',
    payHome: 'Corvanta Pay',
  },
  es: {
    helpAndSupport: 'Ayuda y soporte',
    payHome: 'Corvanta Pay',
  },
  fr: {
    helpAndSupport: 'Aide et assistance',
    payHome: 'Corvanta Pay',
  },
  ru: {
    helpAndSupport: 'Помощь и поддержка',
    payHome: 'Corvanta Pay',
  },
  hi: {
    helpAndSupport: 'मदद और सहायता',
    payHome: 'Corvanta Pay',
  },
  cn: {
    helpAndSupport: '帮助与客服',
    payHome: 'Corvanta Pay',
  },
  ar: {
    helpAndSupport: 'المساعدة والدعم',
    payHome: 'Corvanta Pay',
  },
});
