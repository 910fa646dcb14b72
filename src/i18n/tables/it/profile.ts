/*
 * Holds the Italian texts for choosing a username, for a sent request and for following. The
 * annotation ties the keys to those of the English profile table.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

export const profile: Translation<typeof english> = {
  chooseUsernameBody:
    'Scegli un nome utente per pubblicare, commentare, mettere mi piace, seguire o scrivere su Corvanta.',
  chooseUsernameCta: 'Scegli nome utente',
  chooseUsernameTitle: 'Scegli un nome utente per partecipare',
  pvRequestSent: 'Richiesta inviata',
  title_follow: 'Segui',
  title_unfollow: 'Non seguire più',
  followers: 'Follower',
};
