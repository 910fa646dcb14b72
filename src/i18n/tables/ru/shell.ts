/*
 * Holds the Russian texts of the tabs, the screen error state, the tour and its three tutorial
 * pages. The annotation ties the keys to those of the English shell table.
 */
import type { Translation } from '@/i18n/definePack';
import type { shell as english } from '@/i18n/tables/en/shell';

/**
 * The space at the end of `tourNotNow` is part of the text, so trimming it changes what is shown.
 * `caiAsk` keeps the name CorvAI in Latin letters inside the translated phrase.
 */
export const shell: Translation<typeof english> = {
  caiAsk: 'Спросить CorvAI',
  fennik: 'Fennik',
  zibbo: 'Zibbo',
  tabHome: 'Главная',
  tabChats: 'Чаты',
  tabNews: 'Новости',
  tabProfile: 'Профиль',
  tabSellerHome: 'Мой магазин',
  tabOrders: 'Заказы',
  tabProducts: 'Товары',
  tabAds: 'Реклама',
  screenErrorTitle: 'Не удалось загрузить экран',
  screenErrorBody: 'При загрузке данных произошла ошибка. Потяните вниз или вернитесь чуть позже.',
  screenErrorRetry: 'Повторить',
  screenErrorBack: 'Назад',
  screenErrorHome: 'На главную',
  tourTag: 'ОБЗОР',
  tourNotNow: 'НЕ СЕЙЧАС? ',
  tourSkip: 'ПРОПУСТИТЬ',
  tutorialTitle_i: 'Делитесь важным',
  tutorialDescription_i:
    'Публикуйте фото, истории и видео, подписывайтесь на близких, пишите и звоните когда угодно.',
  tutorialTitle_ii: 'Покупайте и продавайте',
  tutorialDescription_ii: 'Находите товары в надёжных магазинах или откройте свой за несколько минут.',
  tutorialTitle_iii: 'Деньги под рукой',
  tutorialDescription_iii:
    'Следите за балансом, оплачивайте покупки и переводите деньги друзьям из одного аккаунта.',
};
