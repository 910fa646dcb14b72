/*
 * Holds what a member reads when sending fails or ends differently than they expect, in eight
 * languages with the same three keys. `notSent` and `plainWords` look up `tryAgain` when they are
 * called: the first for a failure that has no words to show, the second as its default sentence.
 */
import { definePack } from '@/i18n/definePack';

/**
 * `tryAgain` has to read well both alone and with a code in brackets behind it, since `plainWords`
 * joins them as the sentence, a space and the code. `alreadyMade` has to tell two things: the
 * first try is there, and the later changes are not.
 */
export const sendingStrings = definePack({
  en: {
    tryAgain: "This didn't go through. Please try again.",
    changedMeanwhile: 'This has changed meanwhile. Look again, then decide.',
    alreadyMade: 'Your first try went through after all, without your later changes. Nothing new was sent.',
  },
  it: {
    tryAgain: 'L’operazione non è riuscita. Riprova.',
    changedMeanwhile: 'Nel frattempo qualcosa è cambiato. Ricontrolla, poi decidi.',
    alreadyMade:
      'Il primo tentativo è andato a buon fine, senza le modifiche successive. Non è stato inviato altro.',
  },
  es: {
    tryAgain: 'No se ha podido hacer. Inténtalo de nuevo.',
    changedMeanwhile: 'Esto ha cambiado mientras tanto. Vuelve a mirarlo y decide.',
    alreadyMade: 'El primer intento sí llegó, sin tus cambios posteriores. No se ha enviado nada más.',
  },
  fr: {
    tryAgain: 'L’opération n’a pas abouti. Réessaie.',
    changedMeanwhile: 'Cela a changé entre-temps. Regarde à nouveau, puis décide.',
    alreadyMade: 'Ton premier essai a bien abouti, sans tes changements suivants. Rien d’autre n’est parti.',
  },
  ru: {
    tryAgain: 'Не получилось. Попробуйте ещё раз.',
    changedMeanwhile: 'За это время всё изменилось. Посмотрите ещё раз и решите.',
    alreadyMade: 'Первая попытка всё же прошла, но без последних изменений. Больше ничего не отправлено.',
  },
  hi: {
    tryAgain: 'यह नहीं हो सका। फिर से कोशिश करें।',
    changedMeanwhile: 'इस बीच यह बदल गया है। फिर से देखें, फिर तय करें।',
    alreadyMade: 'आपकी पहली कोशिश सफल रही थी, बाद के बदलावों के बिना। और कुछ नहीं भेजा गया।',
  },
  cn: {
    tryAgain: '操作未成功。请重试。',
    changedMeanwhile: '此内容刚刚已更改。请重新查看后再决定。',
    alreadyMade: '你第一次提交其实已成功，但不含之后的修改。没有再次提交。',
  },
  ar: {
    tryAgain: 'لم تتم العملية. حاول مجددًا.',
    changedMeanwhile: 'تغيّر هذا في هذه الأثناء. ألقِ نظرة أخرى ثم قرّر.',
    alreadyMade: 'نجحت محاولتك الأولى، لكن دون تعديلاتك اللاحقة. لم يُرسل أي شيء آخر.',
  },
});
