import { definePack } from '@/i18n/definePack';

/** The composer is Italian in every language. */
export const composerStrings = definePack(
  {
    en: {
      cancel: 'Annulla',
      publish: 'Pubblica',
      howToSign: 'Come vuoi firmare',
      real: 'Nome reale',
      pseudonym: 'Pseudonimo',
      anonymous: 'Anonimo',
      anonymousNotice:
        'Anonimo: non salviamo chi sei. Foto e video vengono ripuliti dai metadati (EXIF/GPS) sul telefono e caricati senza collegarti. Per rischi estremi (minacce alla vita) usa anche Tor/SecureDrop: nessun sistema è perfetto.',
      publicPseudonym: 'Pseudonimo pubblico',
      safetyGuide: 'Rivedi la guida di sicurezza',
      article: 'Articolo',
      title: 'Titolo',
      content: 'Racconta i fatti…',
      media: 'Foto / Video',
      photo: 'Foto',
      video: 'Video',
      add: 'Aggiungi',
      testimony: 'Testimonianza (facoltativa)',
      what: 'Cosa è successo',
      when: 'Quando (es. 15 ott 2026)',
      where: 'Dove (città/paese)',
      countryAndCategory: 'Paese e categoria',
      category: 'Categoria',
      incomplete: 'Titolo e testo sono obbligatori',
      published: 'Pubblicato',
      publishedAnonymously: 'Pubblicato in anonimo',
      failed: 'Pubblicazione non riuscita. Riprova.',
    },
  },
  { limited: true },
);
