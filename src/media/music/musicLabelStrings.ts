/*
 * Holds two labels for sounds, a fallback name and the text for opening one, in eight languages.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Each language has the same two keys. A new label needs an entry in all eight, or some members
 * have no translation of it.
 */
export const musicLabelStrings = definePack({
  en: { musicSoundFallback: 'Corvanta sound', musicOpenSound: 'Open sound' },
  it: {
    musicSoundFallback: 'Suono Corvanta',
    musicOpenSound: 'Apri suono',
  },
  es: {
    musicSoundFallback: 'Sonido de Corvanta',
    musicOpenSound: 'Abrir sonido',
  },
  fr: {
    musicSoundFallback: 'Son Corvanta',
    musicOpenSound: 'Ouvrir le son',
  },
  ru: {
    musicSoundFallback: 'Звук Corvanta',
    musicOpenSound: 'Открыть звук',
  },
  hi: {
    musicSoundFallback: 'Corvanta साउंड',
    musicOpenSound: 'साउंड खोलें',
  },
  cn: {
    musicSoundFallback: 'Corvanta 音乐',
    musicOpenSound: '查看音乐',
  },
  ar: {
    musicSoundFallback: 'صوت Corvanta',
    musicOpenSound: 'فتح الصوت',
  },
});
