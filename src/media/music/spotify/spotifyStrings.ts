/*
 * Holds the English texts of the Spotify search. Three of them are picked by the keys that
 * searchFailureKey returns, so those names must stay in step.
 */
import { definePack } from '@/i18n/definePack';

export const spotifyStrings = definePack({
  en: {
    spTitle: 'Add a song from Spotify',
    spSearchPh: 'Search songs or artists',
    spNotReady: 'Spotify is not available yet.',
    spOffline: 'No connection. Check your internet and try again.',
    spError: 'Spotify search is not available right now.',
    spNoResults: 'No songs found.',
    spTypeHint: 'Type a song title or an artist name.',
    spNote: 'Songs are shown with a link to listen on Spotify.',
    obRetry: 'Retry',
  },
});
