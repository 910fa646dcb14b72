/*
 * Gives the French texts around the screens: the tabs, the message of a screen that fails to load,
 * the tour and its three tutorial pages.
 */
import type { Translation } from '@/i18n/definePack';
import type { shell as english } from '@/i18n/tables/en/shell';

/**
 * The space at the end of `tourNotNow` is part of the text and survives the merge with English.
 * Apostrophes are the curly "’", which needs no escape inside single quotes. `tabHome` and
 * `screenErrorHome` read alike but are separate keys, so one can change without the other.
 */
export const shell: Translation<typeof english> = {
  caiAsk: 'Demander à CorvAI',
  fennik: 'Fennik',
  zibbo: 'Zibbo',
  tabHome: 'Accueil',
  tabChats: 'Discussions',
  tabNews: 'Actus',
  tabProfile: 'Profil',
  tabSellerHome: 'Ma boutique',
  tabOrders: 'Commandes',
  tabProducts: 'Produits',
  tabAds: 'Pubs',
  screenErrorTitle: 'Impossible de charger cet écran',
  screenErrorBody: 'Tes données n’ont pas pu être chargées. Tire vers le bas ou reviens dans un instant.',
  screenErrorRetry: 'Réessayer',
  screenErrorBack: 'Retour',
  screenErrorHome: 'Accueil',
  tourTag: 'VISITE',
  tourNotNow: 'PLUS TARD ? ',
  tourSkip: 'PASSER LA VISITE',
  tutorialTitle_i: 'Partage ce qui t’anime',
  tutorialDescription_i:
    'Publie photos, stories et vidéos, suis tes proches, discute ou appelle quand tu veux.',
  tutorialTitle_ii: 'Achète et vends',
  tutorialDescription_ii:
    'Découvre les produits de boutiques fiables ou ouvre la tienne en quelques minutes.',
  tutorialTitle_iii: 'Ton argent à portée de main',
  tutorialDescription_iii:
    'Suis ton solde, paie tes achats et envoie de l’argent à tes amis depuis un seul compte.',
};
