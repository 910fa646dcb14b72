/*
 * Holds what a form says about how a send ended, in eight languages. `isNotSent` picks between
 * `notSent` and `maybeSent` when a toast tells of a failure, while `outcomeText` and `mayRepeat`
 * use `maybeSent` for an error that leaves the outcome open.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The first four have to be whole sentences: `tellUnseenFailure` joins two with a space, as in
 * "This didn't go through. What you typed is still there.", and may put a form's title and a colon
 * before them. `sendAgain` is a button's label, so it has no full stop.
 */
export const formStrings = definePack({
  en: {
    sent: 'This has gone through.',
    notSent: "This didn't go through.",
    maybeSent: 'No answer came, so this may have gone through.',
    stillThere: 'What you typed is still there.',
    sendAgain: 'Send again',
  },
  it: {
    sent: 'Invio riuscito.',
    notSent: 'L’invio non è riuscito.',
    maybeSent: 'Nessuna risposta: l’invio potrebbe essere riuscito.',
    stillThere: 'Quello che hai scritto è ancora lì.',
    sendAgain: 'Invia di nuovo',
  },
  es: {
    sent: 'Se ha enviado.',
    notSent: 'No se ha podido enviar.',
    maybeSent: 'No hubo respuesta, así que puede haberse enviado.',
    stillThere: 'Lo que escribiste sigue ahí.',
    sendAgain: 'Enviar de nuevo',
  },
  fr: {
    sent: 'L’envoi a abouti.',
    notSent: 'L’envoi n’a pas abouti.',
    maybeSent: 'Sans réponse, l’envoi a peut-être abouti.',
    stillThere: 'Ce que tu as écrit est toujours là.',
    sendAgain: 'Renvoyer',
  },
  ru: {
    sent: 'Отправлено.',
    notSent: 'Отправить не удалось.',
    maybeSent: 'Ответа нет, но отправка могла пройти.',
    stillThere: 'Введённый текст сохранён.',
    sendAgain: 'Отправить ещё раз',
  },
  hi: {
    sent: 'यह भेज दिया गया।',
    notSent: 'यह भेजा नहीं जा सका।',
    maybeSent: 'जवाब नहीं मिला, शायद यह चला गया हो।',
    stillThere: 'आपका लिखा हुआ अब भी वहीं है।',
    sendAgain: 'फिर से भेजें',
  },
  cn: {
    sent: '已发送。',
    notSent: '未能发送。',
    maybeSent: '未收到响应，可能已经发送。',
    stillThere: '你输入的内容仍然保留。',
    sendAgain: '再次发送',
  },
  ar: {
    sent: 'تم الإرسال.',
    notSent: 'تعذّر الإرسال.',
    maybeSent: 'لم يصلنا رد، وربما تم الإرسال.',
    stillThere: 'ما كتبته لا يزال محفوظًا.',
    sendAgain: 'أرسل مجددًا',
  },
});
