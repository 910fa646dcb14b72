/*
 * Holds the few texts that ask the member to restart the app after a change of text direction, as
 * a pack apart from the main strings.
 */
import { definePack } from './definePack';

/**
 * Only three languages have a table. `in('fr')` finds none and gives the English texts, so a
 * caller needs no check of its own.
 */
export const restartStrings = definePack(
  {
    en: {
      title: 'Restart the app',
      body: 'Restart the app to apply the text direction of the new language.',
      restart: 'Restart now',
      later: 'Later',
      reopen: 'Close and reopen the app.',
    },
    it: {
      title: "Riavvia l'app",
      body: "Per applicare la direzione del testo della nuova lingua serve riavviare l'app.",
      restart: 'Riavvia ora',
      later: 'Più tardi',
      reopen: "Chiudi e riapri l'app.",
    },
    ar: {
      title: 'إعادة تشغيل التطبيق',
      body: 'لعرض التطبيق من اليمين إلى اليسار، يجب إعادة تشغيله.',
      restart: 'إعادة التشغيل الآن',
      later: 'لاحقًا',
      reopen: 'أغلق التطبيق وأعد فتحه.',
    },
  },
  { limited: true },
);
