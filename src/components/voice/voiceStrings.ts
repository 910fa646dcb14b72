/*
 * The play button's spoken labels. AudioMessage picks `pause` while the clip plays and `play`
 * otherwise, so a language needs both, worded as actions and not as states.
 */
import { definePack } from '@/i18n/definePack';

export const voiceStrings = definePack({
  en: {
    play: 'Play',
    pause: 'Pause',
  },
  it: {
    play: 'Riproduci',
    pause: 'Pausa',
  },
  es: {
    play: 'Reproducir',
    pause: 'Pausar',
  },
  fr: {
    play: 'Lire',
    pause: 'Pause',
  },
  ru: {
    play: 'Воспроизвести',
    pause: 'Пауза',
  },
  hi: {
    play: 'चलाएँ',
    pause: 'रोकें',
  },
  cn: {
    play: '播放',
    pause: '暂停',
  },
  ar: {
    play: 'تشغيل',
    pause: 'إيقاف مؤقت',
  },
});
