/*
 * Holds the channel texts with one block per language, all under the same keys, for the components
 * to read through usePack.
 */
import { definePack } from '@/i18n/definePack';

export const channelStrings = definePack({
  en: { createChannel: 'Create channel' },
  it: {
    createChannel: 'Crea canale',
  },
  es: {
    createChannel: 'Crear canal',
  },
  fr: {
    createChannel: 'Créer un canal',
  },
  ru: {
    createChannel: 'Создать канал',
  },
  hi: {
    createChannel: 'चैनल बनाएँ',
  },
  cn: {
    createChannel: '创建频道',
  },
  ar: {
    createChannel: 'إنشاء قناة',
  },
});
