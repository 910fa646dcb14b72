/*
 * Short labels for what a buyer can do with an order, one block of texts per language under a
 * shared set of keys.
 */
import { definePack } from '@/i18n/definePack';

/**
 * All eight languages carry the same five keys, so a new action needs a text in each block. The
 * Chinese texts sit under cn, not the ISO code zh, and a lookup has to use that key.
 */
export const orderActionStrings = definePack({
  en: {
    repurchase: 'Buy again',
    cancel_order: 'Cancel order',
    refund: 'Refund',
    track: 'Track',
    received: 'Received',
  },
  it: {
    repurchase: 'Compra di nuovo',
    cancel_order: 'Annulla ordine',
    refund: 'Rimborso',
    track: 'Traccia',
    received: 'Ricevuto',
  },
  es: {
    repurchase: 'Comprar de nuevo',
    cancel_order: 'Cancelar pedido',
    refund: 'Reembolso',
    track: 'Seguir',
    received: 'Recibido',
  },
  fr: {
    repurchase: 'Racheter',
    cancel_order: 'Annuler la commande',
    refund: 'Remboursement',
    track: 'Suivre',
    received: 'Reçue',
  },
  ru: {
    repurchase: 'Купить снова',
    cancel_order: 'Отменить заказ',
    refund: 'Возврат',
    track: 'Отследить',
    received: 'Получено',
  },
  hi: {
    repurchase: 'फिर से खरीदें',
    cancel_order: 'ऑर्डर रद्द करें',
    refund: 'रिफ़ंड',
    track: 'ट्रैक करें',
    received: 'मिल गया',
  },
  cn: {
    repurchase: '再次购买',
    cancel_order: '取消订单',
    refund: '退款',
    track: '查看物流',
    received: '确认收货',
  },
  ar: {
    repurchase: 'الشراء مجددًا',
    cancel_order: 'إلغاء الطلب',
    refund: 'استرداد',
    track: 'تتبّع',
    received: 'تم الاستلام',
  },
});
