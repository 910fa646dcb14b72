/*
 * English texts for two gates: the pg keys ask for a profile photo and a cover, the usernameGate
 * keys for a personal username. The title's \n sets it on two lines.
 */
import { definePack } from '@/i18n/definePack';

export const profileGateStrings = definePack({
  en: {
    pgBody: 'Corvanta is made of real people. Add a profile photo and a cover, and you’re in.',
    pgCoverPhoto: 'Cover photo',
    pgCta: 'Add my pictures',
    pgDone: 'Done',
    pgMissing: 'Missing',
    pgProfile: 'Profile',
    pgProfilePhoto: 'Profile photo',
    pgTitle: 'Show who you are',
    usernameGateBody: "Pick a personal username before using the app: it's how people find and mention you.",
    usernameGateCta: 'SET USERNAME',
    usernameGateTag: 'USERNAME REQUIRED',
    usernameGateTitle: 'CHOOSE YOUR\nUSERNAME',
  },
});
