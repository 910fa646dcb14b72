import type { CaptionLang } from './captions';

/** What each voice says when it is tried. */
export const TEST_SENTENCES: Record<CaptionLang, string> = {
  it: 'Ciao, questa è la voce tradotta di Corvanta Meet.',
  en: 'Hello, this is the translated voice of Corvanta Meet.',
  es: 'Hola, esta es la voz traducida de Corvanta Meet.',
  fr: 'Bonjour, voici la voix traduite de Corvanta Meet.',
  ru: 'Здравствуйте, это переведённый голос Corvanta Meet.',
  hi: 'नमस्ते, यह Corvanta Meet की अनुवादित आवाज़ है।',
  cn: '你好，这是 Corvanta Meet 的翻译语音。',
  ar: 'مرحبًا، هذا هو الصوت المترجم في Corvanta Meet.',
};
