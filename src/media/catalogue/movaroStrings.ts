/*
 * Holds the texts of the catalogue screens in English, Italian, Spanish and French, one table for
 * each language code. `useMovaroStrings` looks a language up in `tables`, falls back to `en` when
 * it has no table there, and hands out the texts together with the code it settled on. That code
 * is also the one the service is asked in, so a new table changes the language of the titles as
 * well as of the buttons.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Stands outside the tables, so it reads the same in every language.
 */
export const MOVARO_BRAND_FALLBACK = 'Movaro Prime';

/**
 * The four tables carry the same keys, so a new text needs an entry in each of them. `{n}` and
 * `{name}` are slots for values and must keep their spelling in a translation, though they may
 * stand anywhere in the sentence: with 95 for `n`, `{n} min` reads "95 min". The `en` table must
 * stay, because it serves every language without a table of its own: `de` gets the English texts.
 */
export const movaroStrings = definePack(
  {
    en: {
      loadError: "Couldn't load the catalog.", retry: 'Try again', empty: 'No titles yet. Come back soon.', play: 'Play',
      watchOnTv: 'You can also watch on your TV: Chromecast, AirPlay or the TV app.', minutes: '{n} min', directedBy: 'Directed by {name}',
      tooManyStreams: 'You are already watching on the maximum number of screens. Stop one and try again.',
      playError: "Couldn't start the video. Try again.", loginRequired: 'Sign in to watch.', casting: 'Playing on your TV',
      castingSub: 'Use the Cast button to stop casting.', close: 'Close',
    },
    it: {
      loadError: 'Impossibile caricare il catalogo.', retry: 'Riprova', empty: 'Ancora nessun titolo. Torna presto.', play: 'Riproduci',
      watchOnTv: "Puoi guardarlo anche sulla TV: Chromecast, AirPlay o l'app per TV.", minutes: '{n} min', directedBy: 'Regia di {name}',
      tooManyStreams: 'Stai già guardando sul numero massimo di schermi. Fermane uno e riprova.',
      playError: 'Impossibile avviare il video. Riprova.', loginRequired: 'Accedi per guardare.', casting: 'In riproduzione sulla TV',
      castingSub: 'Usa il pulsante Cast per interrompere la trasmissione.', close: 'Chiudi',
    },
    es: {
      loadError: 'No se pudo cargar el catálogo.', retry: 'Reintentar', empty: 'Aún no hay títulos. Vuelve pronto.', play: 'Reproducir',
      watchOnTv: 'También puedes verlo en tu televisor: Chromecast, AirPlay o la app de TV.', minutes: '{n} min', directedBy: 'Dirección: {name}',
      tooManyStreams: 'Ya estás viendo en el número máximo de pantallas. Detén una y vuelve a intentarlo.',
      playError: 'No se pudo iniciar el vídeo. Vuelve a intentarlo.', loginRequired: 'Inicia sesión para verlo.', casting: 'Reproduciendo en tu televisor',
      castingSub: 'Usa el botón Cast para dejar de enviar.', close: 'Cerrar',
    },
    fr: {
      loadError: 'Impossible de charger le catalogue.', retry: 'Réessayer', empty: 'Aucun titre pour le moment. Revenez bientôt.', play: 'Lecture',
      watchOnTv: "Vous pouvez aussi regarder sur votre TV : Chromecast, AirPlay ou l'appli TV.", minutes: '{n} min', directedBy: 'Réalisé par {name}',
      tooManyStreams: "Vous regardez déjà sur le nombre maximal d'écrans. Arrêtez-en un et réessayez.",
      playError: 'Impossible de lancer la vidéo. Réessayez.', loginRequired: 'Connectez-vous pour regarder.', casting: 'Lecture sur votre TV',
      castingSub: 'Utilisez le bouton Cast pour arrêter la diffusion.', close: 'Fermer',
    },
  },
  { limited: true },
);
