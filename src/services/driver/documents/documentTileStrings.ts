/*
 * Keeps the texts of a document tile in eight languages, each with the same four keys.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The tile joins the button texts with the document's label, as in "Gallery: Selfie". Tests find
 * the buttons by that English wording, so a change here has to be made there too. The text
 * alreadySent gives way to a new photo or a refusal.
 */
export const documentTileStrings = definePack({
  en: {
    camera: 'Camera',
    gallery: 'Gallery',
    remove: 'Remove',
    alreadySent: 'Already sent · tap to replace',
  },
  it: {
    camera: 'Fotocamera',
    gallery: 'Galleria',
    remove: 'Rimuovi',
    alreadySent: 'Già inviato · tocca per sostituire',
  },
  es: {
    camera: 'Cámara',
    gallery: 'Galería',
    remove: 'Quitar',
    alreadySent: 'Ya enviado · toca para cambiar',
  },
  fr: {
    camera: 'Appareil photo',
    gallery: 'Galerie',
    remove: 'Retirer',
    alreadySent: 'Déjà envoyé · touchez pour remplacer',
  },
  ru: {
    camera: 'Камера',
    gallery: 'Галерея',
    remove: 'Убрать',
    alreadySent: 'Уже отправлено · нажмите, чтобы заменить',
  },
  hi: { camera: 'कैमरा', gallery: 'गैलरी', remove: 'हटाएँ', alreadySent: 'पहले ही भेजा गया · बदलने के लिए टैप करें' },
  cn: { camera: '相机', gallery: '相册', remove: '移除', alreadySent: '已提交 · 点按可替换' },
  ar: { camera: 'الكاميرا', gallery: 'المعرض', remove: 'إزالة', alreadySent: 'أُرسل من قبل · اضغط للاستبدال' },
});
