/*
 * Gives the Spanish texts around the screens: the tabs, the message of a screen that fails to
 * load, the tour and its three tutorial pages.
 */
import type { Translation } from '@/i18n/definePack';
import type { shell as english } from '@/i18n/tables/en/shell';

/**
 * `tourNotNow` ends in a space that belongs to the text. The pack trims a text only to see whether
 * it is blank, so the space reaches the screen. Each `tutorialTitle` goes with the
 * `tutorialDescription` of the same numeral.
 */
export const shell: Translation<typeof english> = {
  caiAsk: 'Pregunta a CorvAI',
  fennik: 'Fennik',
  zibbo: 'Zibbo',
  tabHome: 'Inicio',
  tabChats: 'Chats',
  tabNews: 'Noticias',
  tabProfile: 'Perfil',
  tabSellerHome: 'Mi tienda',
  tabOrders: 'Pedidos',
  tabProducts: 'Productos',
  tabAds: 'Anuncios',
  screenErrorTitle: 'No se pudo cargar esta pantalla',
  screenErrorBody: 'Hubo un error al cargar tus datos. Desliza hacia abajo o vuelve en un momento.',
  screenErrorRetry: 'Reintentar',
  screenErrorBack: 'Volver',
  screenErrorHome: 'Inicio',
  tourTag: 'TOUR',
  tourNotNow: '¿AHORA NO? ',
  tourSkip: 'OMITIR TOUR',
  tutorialTitle_i: 'Comparte lo que te mueve',
  tutorialDescription_i:
    'Publica fotos, historias y vídeos, sigue a quienes te importan y chatea o llama cuando quieras.',
  tutorialTitle_ii: 'Compra y vende',
  tutorialDescription_ii: 'Descubre productos de tiendas de confianza o abre la tuya en minutos.',
  tutorialTitle_iii: 'Tu dinero, a mano',
  tutorialDescription_iii:
    'Consulta tu saldo, paga tus compras y envía dinero a tus amigos desde una sola cuenta.',
};
