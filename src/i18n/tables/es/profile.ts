/*
 * Gives the Spanish texts for choosing a username and for following.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

/**
 * The three `chooseUsername` texts make one prompt, and the body lists the same five actions as in
 * English.
 */
export const profile: Translation<typeof english> = {
  chooseUsernameBody:
    'Elige un nombre de usuario para publicar, comentar, dar me gusta, seguir o escribir en Corvanta.',
  chooseUsernameCta: 'Elegir nombre de usuario',
  chooseUsernameTitle: 'Elige un nombre de usuario para participar',
  pvRequestSent: 'Solicitud enviada',
  title_follow: 'Seguir',
  title_unfollow: 'Dejar de seguir',
  followers: 'Seguidores',
};
