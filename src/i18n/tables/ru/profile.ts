/*
 * Holds the Russian texts for choosing a username, for a sent request and for following. The
 * annotation ties the keys to those of the English profile table.
 */
import type { Translation } from '@/i18n/definePack';
import type { profile as english } from '@/i18n/tables/en/profile';

export const profile: Translation<typeof english> = {
  chooseUsernameBody:
    'Выберите имя пользователя, чтобы публиковать, комментировать, ставить отметки, подписываться и писать в Corvanta.',
  chooseUsernameCta: 'Выбрать имя',
  chooseUsernameTitle: 'Выберите имя, чтобы участвовать',
  pvRequestSent: 'Запрос отправлен',
  title_follow: 'Подписаться',
  title_unfollow: 'Отписаться',
  followers: 'Подписчики',
};
