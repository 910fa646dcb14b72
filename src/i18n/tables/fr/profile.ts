/*
 * Gives the French texts for choosing a username and for following.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

/**
 * The button says only "un nom", shorter than the title and body, which spell out "nom
 * d’utilisateur".
 */
export const profile: Translation<typeof english> = {
  chooseUsernameBody:
    'Choisis un nom d’utilisateur pour publier, commenter, aimer, suivre ou écrire sur Corvanta.',
  chooseUsernameCta: 'Choisir un nom',
  chooseUsernameTitle: 'Choisis un nom d’utilisateur pour participer',
  pvRequestSent: 'Demande envoyée',
  title_follow: 'Suivre',
  title_unfollow: 'Ne plus suivre',
  followers: 'Abonnés',
};
