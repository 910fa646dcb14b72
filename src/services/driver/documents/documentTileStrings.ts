import { definePack } from '@/i18n/definePack';

export const documentTileStrings = definePack({
  en: { camera: 'Camera', gallery: 'Gallery', alreadySent: 'Already sent · tap to replace' },
  it: { camera: 'Fotocamera', gallery: 'Galleria', alreadySent: 'Già inviato · tocca per sostituire' },
  es: { camera: 'Cámara', gallery: 'Galería', alreadySent: 'Ya enviado · toca para cambiar' },
  fr: { camera: 'Appareil photo', gallery: 'Galerie', alreadySent: 'Déjà envoyé · touchez pour remplacer' },
  ru: { camera: 'Камера', gallery: 'Галерея', alreadySent: 'Уже отправлено · нажмите, чтобы заменить' },
  hi: { camera: 'कैमरा', gallery: 'गैलरी', alreadySent: 'पहले ही भेजा गया · बदलने के लिए टैप करें' },
  cn: { camera: '相机', gallery: '相册', alreadySent: '已提交 · 点按可替换' },
  ar: { camera: 'الكاميرا', gallery: 'المعرض', alreadySent: 'أُرسل من قبل · اضغط للاستبدال' },
});
