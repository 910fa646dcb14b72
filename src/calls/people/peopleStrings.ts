import { definePack } from '@/i18n/definePack';

/** Of the sheet that adds people to a call or to a meeting. */
export const peopleStrings = definePack({
  en: {
    search: 'Search by name or @username',
    empty: 'Search for people by name or @username',
    noResults: 'No results',
    recent: 'Recent chat',
    following: 'You follow',
    follower: 'Follows you',
  },
  it: {
    search: 'Cerca per nome o @username',
    empty: 'Cerca persone per nome o @username',
    noResults: 'Nessun risultato',
    recent: 'Chat recente',
    following: 'Lo segui',
    follower: 'Ti segue',
  },
  es: {
    search: 'Buscar por nombre o @usuario',
    empty: 'Busca personas por nombre o @usuario',
    noResults: 'Sin resultados',
    recent: 'Chat reciente',
    following: 'Lo sigues',
    follower: 'Te sigue',
  },
  fr: {
    search: 'Rechercher par nom ou @pseudo',
    empty: 'Recherche des personnes par nom ou @pseudo',
    noResults: 'Aucun résultat',
    recent: 'Discussion récente',
    following: 'Tu suis',
    follower: 'Te suit',
  },
  ru: {
    search: 'Поиск по имени или @имени пользователя',
    empty: 'Найдите людей по имени или @имени пользователя',
    noResults: 'Ничего не найдено',
    recent: 'Недавний чат',
    following: 'Вы подписаны',
    follower: 'Подписан на вас',
  },
  hi: {
    search: 'नाम या @यूज़रनेम से खोजें',
    empty: 'नाम या @यूज़रनेम से लोगों को खोजें',
    noResults: 'कोई नतीजा नहीं',
    recent: 'हाल की चैट',
    following: 'आप फ़ॉलो करते हैं',
    follower: 'आपको फ़ॉलो करते हैं',
  },
  cn: {
    search: '按姓名或 @用户名搜索',
    empty: '按姓名或 @用户名查找',
    noResults: '没有结果',
    recent: '最近聊天',
    following: '你关注的人',
    follower: '关注你的人',
  },
  ar: {
    search: 'ابحث بالاسم أو @اسم المستخدم',
    empty: 'ابحث عن أشخاص بالاسم أو @اسم المستخدم',
    noResults: 'لا توجد نتائج',
    recent: 'محادثة حديثة',
    following: 'تتابعه',
    follower: 'يتابعك',
  },
});
