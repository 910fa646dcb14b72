/*
 * Holds the texts that driver work of different kinds shares, in eight languages with the same
 * three keys: the countdown, the notice shown while the position is reported, and the title of the
 * cancellation alert.
 */
import { definePack } from '@/i18n/definePack';

/**
 * `{n}` is filled in with the seconds left, so each translation must keep it, wherever its word
 * order puts it.
 */
export const driverWorkStrings = definePack({
  en: {
    secondsLeft: '{n} s left',
    sharing: 'Your customer sees where you are',
    cancelled: 'The job was cancelled',
  },
  it: {
    secondsLeft: 'ancora {n} s',
    sharing: 'Il cliente vede dove sei',
    cancelled: 'Il lavoro è stato annullato',
  },
  es: {
    secondsLeft: 'quedan {n} s',
    sharing: 'Tu cliente ve dónde estás',
    cancelled: 'El trabajo se ha cancelado',
  },
  fr: {
    secondsLeft: 'encore {n} s',
    sharing: 'Ton client voit où tu es',
    cancelled: 'La course a été annulée',
  },
  ru: {
    secondsLeft: 'осталось {n} с',
    sharing: 'Клиент видит, где вы',
    cancelled: 'Заказ отменён',
  },
  hi: {
    secondsLeft: '{n} सेकंड बाकी',
    sharing: 'ग्राहक देख सकता है कि आप कहाँ हैं',
    cancelled: 'काम रद्द हो गया',
  },
  cn: { secondsLeft: '剩余 {n} 秒', sharing: '客户可以看到你的位置', cancelled: '任务已取消' },
  ar: { secondsLeft: 'بقي {n} ث', sharing: 'يرى العميل مكانك', cancelled: 'أُلغيت المهمة' },
});
