/*
 * Holds the notice that `unpublish` shows as a long toast when it gives up on deleting a cancelled
 * post and the same member is still signed in.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Each text says only that the post may be out, since a failed look-up or delete leaves open
 * whether it was created.
 */
export const unpublishStrings = definePack({
  en: { mayBeOut: 'The post that you cancelled may be out. Look on your profile, and delete it there.' },
  it: {
    mayBeOut: 'Il post che hai annullato potrebbe essere online. Guarda nel tuo profilo ed eliminalo lì.',
  },
  es: { mayBeOut: 'La publicación que cancelaste puede estar visible. Mira en tu perfil y elimínala allí.' },
  fr: {
    mayBeOut: 'La publication que tu as annulée est peut-être parue. Regarde sur ton profil et supprime-la.',
  },
  ru: { mayBeOut: 'Отменённый пост мог быть опубликован. Проверьте свой профиль и удалите его там.' },
  hi: { mayBeOut: 'आपकी रद्द की गई पोस्ट शायद प्रकाशित हो गई है। अपनी प्रोफ़ाइल देखें और उसे वहाँ हटाएँ।' },
  cn: { mayBeOut: '你取消的帖子可能已发布。请到你的主页查看并删除。' },
  ar: { mayBeOut: 'ربما نُشر المنشور الذي ألغيته. ابحث عنه في ملفك الشخصي واحذفه من هناك.' },
});
