import { definePack } from '@/i18n/definePack';

/** What to do when a code got no answer: it counts once, so it may be used up. */
export const codeStrings = definePack({
  en: {
    maybeUsed: 'No answer came. This code may be used up: go back and ask for a new one.',
    maybeVerified: 'No answer came. Your email may be verified already: try signing in, or resend the code.',
  },
  it: {
    maybeUsed:
      'Nessuna risposta. Questo codice potrebbe essere già stato usato: torna indietro e chiedine uno nuovo.',
    maybeVerified:
      'Nessuna risposta. La tua email potrebbe essere già verificata: prova ad accedere o fatti inviare un nuovo codice.',
  },
  es: {
    maybeUsed: 'No hubo respuesta. Puede que este código ya se haya usado: vuelve atrás y pide uno nuevo.',
    maybeVerified:
      'No hubo respuesta. Puede que tu correo ya esté verificado: prueba a iniciar sesión o pide un código nuevo.',
  },
  fr: {
    maybeUsed:
      'Aucune réponse. Ce code a peut-être déjà été utilisé : reviens en arrière et demandes-en un nouveau.',
    maybeVerified:
      'Aucune réponse. Ton e-mail est peut-être déjà vérifié : essaie de te connecter ou demande un nouveau code.',
  },
  ru: {
    maybeUsed: 'Ответа нет. Возможно, этот код уже использован: вернитесь назад и запросите новый.',
    maybeVerified:
      'Ответа нет. Возможно, ваша почта уже подтверждена: попробуйте войти или запросите новый код.',
  },
  hi: {
    maybeUsed: 'जवाब नहीं मिला। शायद यह कोड इस्तेमाल हो चुका है: वापस जाएँ और नया कोड मँगाएँ।',
    maybeVerified: 'जवाब नहीं मिला। शायद आपका ईमेल सत्यापित हो चुका है: लॉग इन करके देखें या नया कोड मँगाएँ।',
  },
  cn: {
    maybeUsed: '未收到响应。此验证码可能已被使用：请返回并获取新的验证码。',
    maybeVerified: '未收到响应。你的邮箱可能已通过验证：请尝试登录，或重新发送验证码。',
  },
  ar: {
    maybeUsed: 'لم يصلنا رد. ربما استُخدم هذا الرمز بالفعل: ارجع واطلب رمزًا جديدًا.',
    maybeVerified: 'لم يصلنا رد. ربما تم تأكيد بريدك الإلكتروني بالفعل: جرّب تسجيل الدخول أو اطلب رمزًا جديدًا.',
  },
});
