/*
 * Keeps the wording for rating a seller, apart from that for rating a product. The form's texts
 * come in eight languages under the same keys, while the outcomes shown after sending exist in
 * English alone and pass `limited: true` to definePack. The title is a template: `{store}` has to
 * be filled before it is shown, and `thisStore` is worded to fit the same slot, as in "How was
 * this store?".
 */
import { definePack } from '@/i18n/definePack';

/**
 * Each language has the same six keys. The slot `{store}` stands first in Hindi and Chinese and
 * later in the others, so the title has to stay one whole sentence and cannot be glued together
 * from parts. The Arabic eyebrow begins with an invisible right-to-left mark: the Latin name comes
 * first, and without the mark it could turn the whole line left to right. Take care to keep it
 * when editing. Italian and French use the curly apostrophe, which does not end a single-quoted
 * string as a straight one would.
 */
export const storeReviewStrings = definePack({
  en: {
    reviewStoreEyebrow: 'Zibbo · Rate the seller',
    reviewStoreTitle: 'How was {store}?',
    thisStore: 'this store',
    reviewStoreSubtitle:
      'Rate the store: communication, packaging and shipping. It appears on the store page, separate from the product review.',
    reviewStorePlaceholder: 'Tell others how it went with the seller (optional)',
    reviewSendStore: 'Send seller review',
  },
  it: {
    reviewStoreEyebrow: 'Zibbo · Valuta il venditore',
    reviewStoreTitle: 'Com’è andata con {store}?',
    thisStore: 'questo negozio',
    reviewStoreSubtitle:
      'Valuta il negozio: comunicazione, imballaggio e spedizione. Appare sulla pagina del negozio, separata dalla recensione del prodotto.',
    reviewStorePlaceholder: 'Racconta agli altri com’è andata con il venditore (facoltativo)',
    reviewSendStore: 'Invia la valutazione',
  },
  es: {
    reviewStoreEyebrow: 'Zibbo · Valora al vendedor',
    reviewStoreTitle: '¿Qué tal {store}?',
    thisStore: 'esta tienda',
    reviewStoreSubtitle:
      'Valora la tienda: comunicación, embalaje y envío. Aparece en la página de la tienda, aparte de la reseña del producto.',
    reviewStorePlaceholder: 'Cuenta a los demás cómo te fue con el vendedor (opcional)',
    reviewSendStore: 'Enviar valoración',
  },
  fr: {
    reviewStoreEyebrow: 'Zibbo · Note le vendeur',
    reviewStoreTitle: 'C’était comment, {store} ?',
    thisStore: 'cette boutique',
    reviewStoreSubtitle:
      'Note la boutique : communication, emballage et livraison. Ton avis paraît sur sa page, à part de celui du produit.',
    reviewStorePlaceholder: 'Raconte aux autres comment ça s’est passé avec le vendeur (facultatif)',
    reviewSendStore: 'Envoyer l’avis',
  },
  ru: {
    reviewStoreEyebrow: 'Zibbo · Оцените продавца',
    reviewStoreTitle: 'Как вам {store}?',
    thisStore: 'этот магазин',
    reviewStoreSubtitle:
      'Оцените магазин: общение, упаковку и доставку. Оценка появится на странице магазина, отдельно от отзыва о товаре.',
    reviewStorePlaceholder: 'Расскажите другим, как прошла покупка у продавца (необязательно)',
    reviewSendStore: 'Отправить оценку',
  },
  hi: {
    reviewStoreEyebrow: 'Zibbo · विक्रेता को रेटिंग दें',
    reviewStoreTitle: '{store} कैसा रहा?',
    thisStore: 'यह स्टोर',
    reviewStoreSubtitle:
      'स्टोर को रेट करें: बातचीत, पैकेजिंग और शिपिंग। यह स्टोर के पेज पर दिखती है, उत्पाद की समीक्षा से अलग।',
    reviewStorePlaceholder: 'दूसरों को बताएँ कि विक्रेता के साथ अनुभव कैसा रहा (वैकल्पिक)',
    reviewSendStore: 'विक्रेता की रेटिंग भेजें',
  },
  cn: {
    reviewStoreEyebrow: 'Zibbo · 评价卖家',
    reviewStoreTitle: '{store} 怎么样？',
    thisStore: '这家店铺',
    reviewStoreSubtitle: '为店铺的沟通、包装和配送打分。评价会显示在店铺页面，与商品评价分开。',
    reviewStorePlaceholder: '告诉大家与卖家交易的体验（选填）',
    reviewSendStore: '发送卖家评价',
  },
  ar: {
    reviewStoreEyebrow: '‏Zibbo · قيّم البائع',
    reviewStoreTitle: 'كيف كانت تجربتك مع {store}؟',
    thisStore: 'هذا المتجر',
    reviewStoreSubtitle:
      'قيّم المتجر: التواصل والتغليف والشحن. يظهر التقييم في صفحة المتجر، منفصلًا عن تقييم المنتج.',
    reviewStorePlaceholder: 'أخبر الآخرين كيف كانت تجربتك مع البائع (اختياري)',
    reviewSendStore: 'إرسال تقييم البائع',
  },
});

/** English in every language. */
export const storeReviewOutcomes = definePack(
  {
    en: {
      thanks: 'Thank you!',
      thanksText: 'Your review helps the community.',
      notSent: 'Review not sent',
      already: 'You already reviewed this order.',
      notAllowed: 'You can review a store after an order from it has been delivered.',
      failed: 'Something went wrong. Try again.',
    },
  },
  { limited: true },
);
