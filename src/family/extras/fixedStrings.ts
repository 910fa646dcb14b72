import { definePack } from '@/i18n/definePack';

/** These read the same in every language. */
export const fixedStrings = definePack(
  {
    en: {
      chatUnavailable: 'Chat non disponibile con questo utente.',
      chatFailed: 'Impossibile aprire la chat. Riprova.',
      fans: 'Fans',
      family: 'Family',
      services: 'Services',
      company: 'Company',
      store: 'Store',
    },
  },
  { limited: true },
);
