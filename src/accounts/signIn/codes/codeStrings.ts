import { definePack } from '@/i18n/definePack';

/** What to do when a code got no answer, as it counts once and may be used up, or when it has run out. */
export const codeStrings = definePack({
  en: {
    maybeUsed: 'No answer came. This code may be used up: go back and ask for a new one.',
    maybeVerified: 'No answer came. Your email may be verified already: try signing in, or resend the code.',
    oldCode: 'If it is an old one, go back and ask for a new one.',
    oldEmailCode: 'If it is an old one, have it sent again.',
  },
  it: {
    maybeUsed:
      'Nessuna risposta. Questo codice potrebbe essere già stato usato: torna indietro e chiedine uno nuovo.',
    maybeVerified:
      'Nessuna risposta. La tua email potrebbe essere già verificata: prova ad accedere o fatti inviare un nuovo codice.',
    oldCode: 'Se è un codice vecchio, torna indietro e chiedine uno nuovo.',
    oldEmailCode: 'Se è un codice vecchio, fattene inviare uno nuovo.',
  },
  es: {
    maybeUsed: 'No hubo respuesta. Puede que este código ya se haya usado: vuelve atrás y pide uno nuevo.',
    maybeVerified:
      'No hubo respuesta. Puede que tu correo ya esté verificado: prueba a iniciar sesión o pide un código nuevo.',
    oldCode: 'Si es un código antiguo, vuelve atrás y pide uno nuevo.',
    oldEmailCode: 'Si es un código antiguo, pide que te enviemos otro.',
  },
  fr: {
    maybeUsed:
      'Aucune réponse. Ce code a peut-être déjà été utilisé : reviens en arrière et demandes-en un nouveau.',
    maybeVerified:
      'Aucune réponse. Ton e-mail est peut-être déjà vérifié : essaie de te connecter ou demande un nouveau code.',
    oldCode: 'S’il s’agit d’un ancien code, reviens en arrière et demandes-en un nouveau.',
    oldEmailCode: 'S’il s’agit d’un ancien code, fais-en renvoyer un nouveau.',
  },
  ru: {
    maybeUsed: 'Ответа нет. Возможно, этот код уже использован: вернитесь назад и запросите новый.',
    maybeVerified:
      'Ответа нет. Возможно, ваша почта уже подтверждена: попробуйте войти или запросите новый код.',
    oldCode: 'Если это старый код, вернитесь назад и запросите новый.',
    oldEmailCode: 'Если это старый код, запросите его повторно.',
  },
  hi: {
    maybeUsed: 'जवाब नहीं मिला। शायद यह कोड इस्तेमाल हो चुका है: वापस जाएँ और नया कोड मँगाएँ।',
    maybeVerified: 'जवाब नहीं मिला। शायद आपका ईमेल सत्यापित हो चुका है: लॉग इन करके देखें या नया कोड मँगाएँ।',
    oldCode: 'अगर यह पुराना कोड है, तो वापस जाएँ और नया कोड मँगाएँ।',
    oldEmailCode: 'अगर यह पुराना कोड है, तो नया कोड मँगाएँ।',
  },
  cn: {
    maybeUsed: '未收到响应。此验证码可能已被使用：请返回并获取新的验证码。',
    maybeVerified: '未收到响应。你的邮箱可能已通过验证：请尝试登录，或重新发送验证码。',
    oldCode: '如果这是旧的验证码，请返回并获取新的验证码。',
    oldEmailCode: '如果这是旧的验证码，请重新发送。',
  },
  ar: {
    maybeUsed: 'لم يصلنا رد. ربما استُخدم هذا الرمز بالفعل: ارجع واطلب رمزًا جديدًا.',
    maybeVerified: 'لم يصلنا رد. ربما تم تأكيد بريدك الإلكتروني بالفعل: جرّب تسجيل الدخول أو اطلب رمزًا جديدًا.',
    oldCode: 'إذا كان الرمز قديمًا، فارجع واطلب رمزًا جديدًا.',
    oldEmailCode: 'إذا كان الرمز قديمًا، فاطلب إرسال رمز جديد.',
  },
});
