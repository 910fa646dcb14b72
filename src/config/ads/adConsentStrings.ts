/*
 * Holds the wording of the consent question, along with a short title and description for a
 * switch. In adConsent.ts, adTexts chooses the language: the app's if it is given and supported,
 * else the phone's. The question at the first start passes none, so it speaks the phone's
 * language.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The texts make promises that the code has to keep, so change both together and in every
 * language. "No personalised ads" holds because measurement.ts sends `adPersonalization: false`
 * whatever the answer. That the answer can be changed later relies on setAdConsent, which takes a
 * new one at any time and stops a running kit after a refusal. The question itself reads `title`,
 * `body`, `no` and `yes`. The test of the first start presses the Chinese `yes` by its exact text,
 * so a new wording there has to be repeated in the test.
 */
export const adConsentStrings = definePack({
  en: {
    title: 'Measure our ads?',
    body: 'If you agree, Google and TikTok tell us whether you found Corvanta through one of our ads. No advertising ID, no personalised ads. You can change this in Settings.',
    yes: 'I agree',
    no: 'No thanks',
    toggle: 'Ad campaign measurement',
    toggleDesc: 'Google and TikTok tell us which of our ads brought you here. No personalised ads',
  },
  it: {
    title: 'Misurare le nostre pubblicità?',
    body: 'Se accetti, Google e TikTok ci dicono se hai conosciuto Corvanta da una nostra pubblicità. Nessun ID pubblicitario, nessuna pubblicità personalizzata. Puoi cambiare idea in Impostazioni.',
    yes: 'Accetto',
    no: 'No, grazie',
    toggle: 'Misurazione delle campagne',
    toggleDesc:
      'Google e TikTok ci dicono quale nostra pubblicità ti ha portato qui. Niente pubblicità personalizzata',
  },
  fr: {
    title: 'Mesurer nos publicités ?',
    body: "Si tu acceptes, Google et TikTok nous disent si tu as découvert Corvanta grâce à l'une de nos publicités. Aucun identifiant publicitaire, aucune publicité personnalisée. Tu peux changer d'avis dans Réglages.",
    yes: "J'accepte",
    no: 'Non merci',
    toggle: 'Mesure des campagnes',
    toggleDesc: "Google et TikTok nous disent quelle publicité t'a amené ici. Pas de publicité personnalisée",
  },
  es: {
    title: '¿Medir nuestros anuncios?',
    body: 'Si aceptas, Google y TikTok nos dicen si conociste Corvanta por uno de nuestros anuncios. Sin ID publicitario, sin anuncios personalizados. Puedes cambiarlo en Ajustes.',
    yes: 'Acepto',
    no: 'No, gracias',
    toggle: 'Medición de campañas',
    toggleDesc: 'Google y TikTok nos dicen qué anuncio te trajo aquí. Sin anuncios personalizados',
  },
  ru: {
    title: 'Измерять нашу рекламу?',
    body: 'Если вы согласны, Google и TikTok сообщат нам, узнали ли вы о Corvanta из нашей рекламы. Без рекламного ID и без персонализированной рекламы. Это можно изменить в Настройках.',
    yes: 'Согласен',
    no: 'Нет, спасибо',
    toggle: 'Измерение рекламных кампаний',
    toggleDesc:
      'Google и TikTok сообщают, какая наша реклама привела вас сюда. Без персонализированной рекламы',
  },
  hi: {
    title: 'हमारे विज्ञापनों को मापें?',
    body: 'अगर आप सहमत हैं, तो Google और TikTok हमें बताएंगे कि आपने Corvanta को हमारे किसी विज्ञापन से जाना या नहीं। कोई विज्ञापन ID नहीं, कोई व्यक्तिगत विज्ञापन नहीं। आप इसे सेटिंग्स में बदल सकते हैं।',
    yes: 'मैं सहमत हूँ',
    no: 'नहीं, धन्यवाद',
    toggle: 'विज्ञापन अभियान माप',
    toggleDesc: 'Google और TikTok बताते हैं कि कौन सा विज्ञापन आपको यहाँ लाया। कोई व्यक्तिगत विज्ञापन नहीं',
  },
  cn: {
    title: '衡量我们的广告效果？',
    body: '如果您同意，Google 和 TikTok 会告诉我们您是否通过我们的广告了解到 Corvanta。不使用广告标识符，不投放个性化广告。您可以在设置中更改。',
    yes: '同意',
    no: '不，谢谢',
    toggle: '广告活动衡量',
    toggleDesc: 'Google 和 TikTok 告诉我们是哪条广告带您来到这里。不投放个性化广告',
  },
  ar: {
    title: 'هل نقيس إعلاناتنا؟',
    body: 'إذا وافقت، يخبرنا Google وTikTok ما إذا كنت قد تعرفت على Corvanta من خلال أحد إعلاناتنا. بدون معرّف إعلاني وبدون إعلانات مخصصة. يمكنك تغيير ذلك من الإعدادات.',
    yes: 'أوافق',
    no: 'لا، شكرًا',
    toggle: 'قياس الحملات الإعلانية',
    toggleDesc: 'يخبرنا Google وTikTok أي إعلان أوصلك إلى هنا. بدون إعلانات مخصصة',
  },
});
