import { definePack } from '@/i18n/definePack';

export const musicLabelStrings = definePack({
  en: { musicSoundFallback: 'Corvanta sound', musicOpenSound: 'Open sound' },
});
