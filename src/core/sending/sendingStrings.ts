import { definePack } from '@/i18n/definePack';

export const sendingStrings = definePack({
  en: {
    alreadyMade: 'Your first try went through after all, without your later changes. Nothing new was sent.',
  },
  it: {
    alreadyMade:
      'Il primo tentativo è andato a buon fine, senza le modifiche successive. Non è stato inviato altro.',
  },
  es: { alreadyMade: 'El primer intento sí llegó, sin tus cambios posteriores. No se ha enviado nada más.' },
  fr: {
    alreadyMade: 'Ton premier essai a bien abouti, sans tes changements suivants. Rien d’autre n’est parti.',
  },
  ru: {
    alreadyMade: 'Первая попытка всё же прошла, но без последних изменений. Больше ничего не отправлено.',
  },
  hi: { alreadyMade: 'आपकी पहली कोशिश सफल रही थी, बाद के बदलावों के बिना। और कुछ नहीं भेजा गया।' },
  cn: { alreadyMade: '你第一次提交其实已成功，但不含之后的修改。没有再次提交。' },
  ar: { alreadyMade: 'نجحت محاولتك الأولى، لكن دون تعديلاتك اللاحقة. لم يُرسل أي شيء آخر.' },
});
