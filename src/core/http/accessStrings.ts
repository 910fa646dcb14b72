import { definePack } from '@/i18n/definePack';

export const accessStrings = definePack({
  en: {
    profileIncomplete: 'Add a profile photo and a cover to use Corvanta',
    blockedUntil: 'Access temporarily blocked. Try again after {time} or contact {email}',
    blocked: "Access blocked for security reasons. If you think it's a mistake, contact {email}",
  },
  it: {
    profileIncomplete: 'Aggiungi foto profilo e copertina per usare Corvanta',
    blockedUntil: 'Accesso temporaneamente bloccato. Riprova dopo le {time} o contatta {email}',
    blocked: 'Accesso bloccato per motivi di sicurezza. Se pensi sia un errore, contatta {email}',
  },
  es: {
    profileIncomplete: 'Añade una foto de perfil y una portada para usar Corvanta',
    blockedUntil: 'Acceso bloqueado temporalmente. Prueba después de las {time} o escribe a {email}',
    blocked: 'Acceso bloqueado por seguridad. Si crees que es un error, escribe a {email}',
  },
  fr: {
    profileIncomplete: 'Ajoute une photo de profil et une couverture pour utiliser Corvanta',
    blockedUntil: 'Accès temporairement bloqué. Réessaie après {time} ou contacte {email}',
    blocked: 'Accès bloqué par sécurité. S’il s’agit d’une erreur, contacte {email}',
  },
  ru: {
    profileIncomplete: 'Добавьте фото профиля и обложку, чтобы пользоваться Corvanta',
    blockedUntil: 'Доступ временно закрыт. Повторите после {time} или напишите на {email}',
    blocked: 'Доступ закрыт из соображений безопасности. Если это ошибка, напишите на {email}',
  },
  hi: {
    profileIncomplete: 'Corvanta इस्तेमाल करने के लिए प्रोफ़ाइल फ़ोटो और कवर जोड़ें',
    blockedUntil: 'एक्सेस कुछ समय के लिए बंद है। {time} के बाद कोशिश करें या {email} पर लिखें',
    blocked: 'सुरक्षा कारणों से एक्सेस बंद है। गलती लगे तो {email} पर लिखें',
  },
  cn: {
    profileIncomplete: '添加头像和封面后即可使用 Corvanta',
    blockedUntil: '访问暂时受限。请在 {time} 后重试或联系 {email}',
    blocked: '出于安全原因，访问已被阻止。如有误判，请联系 {email}',
  },
  ar: {
    profileIncomplete: 'أضف صورة شخصية وغلافًا لاستخدام Corvanta',
    blockedUntil: 'الوصول محظور مؤقتًا. حاول بعد {time} أو راسل {email}',
    blocked: 'حُظر الوصول لأسباب أمنية. إن كان ذلك خطأ فراسل {email}',
  },
});
