/*
 * Holds the Italian texts of the tabs, the screen error state, the tour and its three tutorial
 * pages. The annotation ties the keys to those of the English shell table.
 */
import type { Translation } from '@/i18n/definePack';
import type { shell as english } from '@/i18n/tables/en/shell';

/**
 * The space at the end of `tourNotNow` is part of the text, so trimming it changes what is shown.
 * `fennik` and `zibbo` read the same here as in the Russian table.
 */
export const shell: Translation<typeof english> = {
  caiAsk: 'Chiedi a CorvAI',
  fennik: 'Fennik',
  zibbo: 'Zibbo',
  tabHome: 'Home',
  tabChats: 'Chat',
  tabNews: 'Notizie',
  tabProfile: 'Profilo',
  tabSellerHome: 'Home venditore',
  tabOrders: 'Ordini',
  tabProducts: 'Prodotti',
  tabAds: 'Annunci',
  screenErrorTitle: 'Impossibile caricare la schermata',
  screenErrorBody: 'Errore nel caricamento dei dati. Trascina giù per aggiornare o torna tra poco.',
  screenErrorRetry: 'Riprova',
  screenErrorBack: 'Indietro',
  screenErrorHome: 'Home',
  tourTag: 'TOUR',
  tourNotNow: 'NON ORA? ',
  tourSkip: 'SALTA IL TOUR',
  tutorialTitle_i: 'Condividi ciò che ami',
  tutorialDescription_i:
    'Pubblica foto, storie e video, segui le persone a cui tieni, chatta o chiama quando vuoi.',
  tutorialTitle_ii: 'Compra e vendi',
  tutorialDescription_ii: 'Scopri i prodotti di negozi affidabili o apri il tuo in pochi minuti.',
  tutorialTitle_iii: 'Il tuo denaro, a portata di mano',
  tutorialDescription_iii:
    'Controlla il saldo, paga gli acquisti e invia denaro agli amici, tutto da un solo account.',
};
