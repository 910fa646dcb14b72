/*
 * Holds the heading above an order's files and the label of the download button in eight
 * languages, each with the same two keys, read through usePack.
 */
import { definePack } from '@/i18n/definePack';

export const orderFilesStrings = definePack({
  en: { dfOrderTitle: 'Your files', dfDownload: 'Download' },
  it: { dfOrderTitle: 'I tuoi file', dfDownload: 'Scarica' },
  es: { dfOrderTitle: 'Tus archivos', dfDownload: 'Descargar' },
  fr: { dfOrderTitle: 'Tes fichiers', dfDownload: 'Télécharger' },
  ru: { dfOrderTitle: 'Ваши файлы', dfDownload: 'Скачать' },
  hi: { dfOrderTitle: 'आपकी फ़ाइलें', dfDownload: 'डाउनलोड करें' },
  cn: { dfOrderTitle: '你的文件', dfDownload: '下载' },
  ar: { dfOrderTitle: 'ملفاتك', dfDownload: 'تنزيل' },
});
