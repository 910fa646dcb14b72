/*
 * English texts for the profile completion form: field labels, photo hints, and the messages shown
 * while saving or after a failure.
 */
import { definePack } from '@/i18n/definePack';

/**
 * usernameRule puts the check of isValidUsername into words, so the two have to change together.
 */
export const completeProfileStrings = definePack({
  en: {
    entryFullName: 'Full name',
    entryHavingTrouble: 'Having trouble?',
    entryPhotoRequired: 'You’ll need a profile photo to use payments and services.',
    entryPhotoUploadFailed: 'Couldn’t upload your photo. Please try again.',
    entryRetrySoon: 'Your account may still be getting ready. Wait a moment, then try again.',
    entrySaving: 'Saving…',
    entrySessionExpired: 'Your session has expired. Please sign in again.',
    entryTapAddPhoto: 'Tap to add a photo',
    entryTapToChange: 'Tap to change',
    entryUploading: 'Uploading…',
    entryUsername: 'Username',
    entryYourRealName: 'Your real name',
    usernameRule: 'Letters and digits, with single _ . or @ between them.',
  },
});
