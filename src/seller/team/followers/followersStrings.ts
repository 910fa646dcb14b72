/*
 * Holds the texts for the list of a store's followers and its rows, with the same four keys in
 * each of eight languages.
 */
import { definePack } from '@/i18n/definePack';

/**
 * `writeTo` is only the start of a label: the row adds a space and the follower's name, as in
 * 'Write to Ava'. A translation therefore has to read well with the name last, which the Russian
 * and Hindi ones manage with a colon.
 */
export const followersStrings = definePack({
  en: {
    search_user: 'Search a customer',
    nocust: 'No customers yet',
    writeTo: 'Write to',
    yourself: "You can't chat with yourself",
  },
  it: {
    search_user: 'Cerca un cliente',
    nocust: 'Ancora nessun cliente',
    writeTo: 'Scrivi a',
    yourself: 'Non puoi chattare con te stesso',
  },
  es: {
    search_user: 'Buscar un cliente',
    nocust: 'Aún no hay clientes',
    writeTo: 'Escribir a',
    yourself: 'No puedes chatear contigo',
  },
  fr: {
    search_user: 'Rechercher un client',
    nocust: 'Aucun client pour l’instant',
    writeTo: 'Écrire à',
    yourself: 'Tu ne peux pas discuter avec toi-même',
  },
  ru: {
    search_user: 'Найти покупателя',
    nocust: 'Покупателей пока нет',
    writeTo: 'Написать:',
    yourself: 'Нельзя начать чат с самим собой',
  },
  hi: {
    search_user: 'ग्राहक खोजें',
    nocust: 'अभी कोई ग्राहक नहीं',
    writeTo: 'इन्हें लिखें:',
    yourself: 'आप खुद से चैट नहीं कर सकते',
  },
  cn: {
    search_user: '搜索客户',
    nocust: '还没有客户',
    writeTo: '发消息给',
    yourself: '不能和自己聊天',
  },
  ar: {
    search_user: 'ابحث عن عميل',
    nocust: 'لا عملاء بعد',
    writeTo: 'مراسلة',
    yourself: 'لا يمكنك محادثة نفسك',
  },
});
