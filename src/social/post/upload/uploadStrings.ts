import { definePack } from '@/i18n/definePack';

/** These read in English for Arabic. */
export const uploadStrings = definePack(
  {
    en: {
      cancelUpload: 'Cancel upload',
      cancelThePost: 'Cancel the post?',
      contentCancelThePost: 'The upload will stop and the post will not be published.',
      cancel: 'Keep',
      confirm: 'Confirm',
      uploadingPost: 'Uploading…',
      uploadingVideo: 'Uploading video…',
      uploadingHint: 'It will appear in a moment',
      uploadingVideoHint: 'Keep the app open',
    },
  },
  { limited: true },
);
