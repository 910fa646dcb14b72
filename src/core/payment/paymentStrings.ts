/*
 * Gives the words in which a member hears how a payment stands, in eight languages. Callers fetch
 * them with `getPack(paymentStrings)` at the moment they need them: `costsNoMore` and
 * `agreeToPrice` show `priceChanged` as a toast, and `agreeToPrice` turns to `didNotGoThrough`
 * when the price changed after the member had left the question.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Each language carries the same five keys, so a key that is added or renamed has to change in all
 * eight. `mayHaveGoneThrough` leaves the end open and points to the balance first, because a text
 * that spoke of failure would invite a second payment. The tests of `usePayment` compare the
 * English `wentThrough` and `didNotGoThrough` word for word with the toasts.
 */
export const paymentStrings = definePack({
  en: {
    noAnswer: 'No answer yet',
    mayHaveGoneThrough:
      'We got no answer, so this may have gone through. Check your balance before you try again.',
    priceChanged: 'The price has changed. Check it, then confirm again.',
    wentThrough: 'Your payment has gone through.',
    didNotGoThrough: "Your payment didn't go through.",
  },
  it: {
    noAnswer: 'Ancora nessuna risposta',
    mayHaveGoneThrough:
      'Nessuna risposta: l’operazione potrebbe essere andata a buon fine. Controlla il saldo prima di riprovare.',
    priceChanged: 'Il prezzo è cambiato. Controllalo e conferma di nuovo.',
    wentThrough: 'Il pagamento è andato a buon fine.',
    didNotGoThrough: 'Il pagamento non è andato a buon fine.',
  },
  es: {
    noAnswer: 'Aún no hay respuesta',
    mayHaveGoneThrough:
      'No hubo respuesta, así que la operación puede haberse hecho. Revisa tu saldo antes de reintentar.',
    priceChanged: 'El precio ha cambiado. Revísalo y confirma de nuevo.',
    wentThrough: 'Tu pago se ha realizado.',
    didNotGoThrough: 'Tu pago no se ha realizado.',
  },
  fr: {
    noAnswer: 'Pas encore de réponse',
    mayHaveGoneThrough: 'Sans réponse, l’opération a peut-être abouti. Vérifie ton solde avant de réessayer.',
    priceChanged: 'Le prix a changé. Vérifie-le, puis confirme à nouveau.',
    wentThrough: 'Ton paiement a abouti.',
    didNotGoThrough: 'Ton paiement n’a pas abouti.',
  },
  ru: {
    noAnswer: 'Ответа пока нет',
    mayHaveGoneThrough: 'Ответа нет, но операция могла пройти. Проверьте баланс, прежде чем повторять.',
    priceChanged: 'Цена изменилась. Проверьте её и подтвердите ещё раз.',
    wentThrough: 'Платёж прошёл.',
    didNotGoThrough: 'Платёж не прошёл.',
  },
  hi: {
    noAnswer: 'अभी जवाब नहीं मिला',
    mayHaveGoneThrough: 'जवाब नहीं मिला, शायद भुगतान हो गया हो। दोबारा कोशिश से पहले अपना बैलेंस देखें।',
    priceChanged: 'कीमत बदल गई है। उसे देखकर दोबारा पुष्टि करें।',
    wentThrough: 'आपका भुगतान हो गया।',
    didNotGoThrough: 'आपका भुगतान नहीं हुआ।',
  },
  cn: {
    noAnswer: '尚未收到响应',
    mayHaveGoneThrough: '未收到响应，操作可能已完成。重试前请先查看余额。',
    priceChanged: '价格已变。请核对后再次确认。',
    wentThrough: '你的付款已完成。',
    didNotGoThrough: '你的付款未完成。',
  },
  ar: {
    noAnswer: 'لا رد بعد',
    mayHaveGoneThrough: 'لم يصلنا رد، وربما نُفّذت العملية. راجع رصيدك قبل إعادة المحاولة.',
    priceChanged: 'تغيّر السعر. راجعه ثم أكّد مرة أخرى.',
    wentThrough: 'تم الدفع.',
    didNotGoThrough: 'لم يتم الدفع.',
  },
});
