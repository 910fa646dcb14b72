/*
 * Holds the texts that tell how saving went. `{n}` is filled with the number of files saved, and
 * `{t}` with the number that the post offered.
 */
import { definePack } from '@/i18n/definePack';

export const downloadStrings = definePack({
  en: {
    downloadNotAllowed: "This post can't be downloaded.",
    downloadPermission: 'Allow access to photos in Settings to save.',
    downloadStarted: 'Downloading…',
    downloadSaved: 'Saved to your gallery',
    downloadSavedMany: '{n} items saved to your gallery',
    downloadPartial: '{n} of {t} saved. Try again for the rest.',
    downloadFailed: 'Download failed. Try again.',
  },
});
