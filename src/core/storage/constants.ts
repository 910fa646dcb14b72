import { LANGUAGE_STORAGE_KEY } from '@/i18n/languages';

/** Names of the records kept on the phone. `userToken` and `securityPin` live in the secure store. */
export const constants = {
  userInfo: 'userInfo',
  userToken: 'userToken',
  b200ReauthMigrationDone: 'b200ReauthMigrationDone',
  coinsPrices: 'coinsPrices',
  STORAGE_KEY: LANGUAGE_STORAGE_KEY,
  securityPin: 'securityPin',
  isTutorialEnabled: 'isTutorialEnabled',
  enabledBiometry: 'enabledBiometry',
  previewLink: 'previewLink',
  patternCode: 'patternCode',
  postVideo: 'postVideo',
  isMuteMedia: 'isMuteMedia',
} as const;
