/*
 * Holds the English texts for choosing places and stores and for sharing a live location. Code
 * looks them up by key, so a renamed key breaks its readers. The numbers in `llv900`, `llv3600`
 * and `llv28800` are the durations in seconds, and `{time}` is a slot to be filled.
 */
import { definePack } from '@/i18n/definePack';

export const placeStrings = definePack({
  en: {
    plcSendCurrent: 'Send my current location',
    plcCurrent: 'Current location',
    plcSearch: 'Search for a place',
    plcAddPlace: 'Add place',
    plcUseCurrent: 'Use my current location',
    plcTagStore: 'Tag a store',
    plcDone: 'Done',
    plcOpenStore: 'Open store',
    plcSearchStores: 'Search stores',
    plcLocationOffTitle: 'Location is off',
    plcLocationOffText: 'Allow location for Corvanta in Settings.',
    llvShare: 'Share live location',
    llvEnded: 'Sharing ended',
    llvUntil: 'Until {time}',
    llv900: '15 minutes',
    llv3600: '1 hour',
    llv28800: '8 hours',
    llvForegroundOnly: 'Your location is shared only while Corvanta is open.',
    llvUnavailable: "Live location isn't available right now.",
    llvStartError: "Couldn't start sharing. Try again.",
  },
});
