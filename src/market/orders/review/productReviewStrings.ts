/*
 * Keeps the wording for rating a product in two packs, both built by definePack when the module
 * loads. The first pack carries the same keys in eight languages. The second has English alone and
 * passes `limited: true`, so a new text there needs no translations beside it. Code asks for a
 * pack and reads a text by its key: publishReview, for one, takes `reviewedAlready` through
 * getPack and hands the sentence back as its result. A text with a name in braces, such as
 * `{store}`, is a template whose slot has to be filled before it is shown.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The eight blocks hold the same nine keys, so a key that is added, renamed or dropped here has to
 * change in each of them. Keys are case-sensitive: `Description` is written with a capital,
 * `title` without. `title` is the bare label, while `title2` is the hint that asks for a few
 * words. Chinese is filed under `cn`. Italian, Spanish and French speak to the reader informally
 * and Russian formally, which a new sentence should keep up. The English `reviewedAlready` is
 * repeated word for word in publishReview.test.ts, so rewording it here alone makes those tests
 * fail.
 */
export const productReviewStrings = definePack({
  en: {
    reviewProductTitle: 'Rate the product',
    reviewProductSubtitle:
      'Your rating and comment appear on the product page. You rate the seller separately.',
    tellUsSmthMore: 'Tell us something more',
    title: 'Title',
    title2: 'Sum it up in a few words',
    Description: 'Description',
    reviewPickStars: 'Choose from 1 to 5 stars',
    reviewNotSent: 'Review not sent. Try again.',
    reviewedAlready: 'You have already rated this product.',
  },
  it: {
    reviewProductTitle: 'Valuta il prodotto',
    reviewProductSubtitle:
      'Voto e commento appaiono sulla pagina del prodotto. Il venditore si valuta a parte.',
    tellUsSmthMore: 'Raccontaci qualcosa in più',
    title: 'Titolo',
    title2: 'Riassumi in poche parole',
    Description: 'Descrizione',
    reviewPickStars: 'Scegli da 1 a 5 stelle',
    reviewNotSent: 'Recensione non inviata. Riprova.',
    reviewedAlready: 'Hai già valutato questo prodotto.',
  },
  es: {
    reviewProductTitle: 'Valora el producto',
    reviewProductSubtitle:
      'Tu nota y tu comentario aparecen en la página del producto. Al vendedor lo valoras aparte.',
    tellUsSmthMore: 'Cuéntanos algo más',
    title: 'Título',
    title2: 'Resúmelo en pocas palabras',
    Description: 'Descripción',
    reviewPickStars: 'Elige de 1 a 5 estrellas',
    reviewNotSent: 'Reseña no enviada. Reinténtalo.',
    reviewedAlready: 'Ya has valorado este producto.',
  },
  fr: {
    reviewProductTitle: 'Note le produit',
    reviewProductSubtitle:
      'Ta note et ton commentaire paraissent sur la page du produit. Le vendeur se note à part.',
    tellUsSmthMore: 'Dis-nous-en plus',
    title: 'Titre',
    title2: 'Résume en quelques mots',
    Description: 'Description',
    reviewPickStars: 'Choisis de 1 à 5 étoiles',
    reviewNotSent: 'Avis non envoyé. Réessaie.',
    reviewedAlready: 'Tu as déjà noté ce produit.',
  },
  ru: {
    reviewProductTitle: 'Оцените товар',
    reviewProductSubtitle:
      'Оценка и комментарий появятся на странице товара. Продавца вы оцениваете отдельно.',
    tellUsSmthMore: 'Расскажите подробнее',
    title: 'Заголовок',
    title2: 'Коротко о главном',
    Description: 'Описание',
    reviewPickStars: 'Выберите от 1 до 5 звёзд',
    reviewNotSent: 'Отзыв не отправлен. Повторите попытку.',
    reviewedAlready: 'Вы уже оценили этот товар.',
  },
  hi: {
    reviewProductTitle: 'उत्पाद को रेट करें',
    reviewProductSubtitle: 'आपकी रेटिंग और टिप्पणी उत्पाद के पेज पर दिखती हैं। विक्रेता को आप अलग से रेट करते हैं।',
    tellUsSmthMore: 'कुछ और बताएँ',
    title: 'शीर्षक',
    title2: 'कुछ शब्दों में बताएँ',
    Description: 'विवरण',
    reviewPickStars: '1 से 5 स्टार चुनें',
    reviewNotSent: 'समीक्षा नहीं भेजी गई। फिर कोशिश करें।',
    reviewedAlready: 'आप इस उत्पाद को पहले ही रेट कर चुके हैं।',
  },
  cn: {
    reviewProductTitle: '评价商品',
    reviewProductSubtitle: '你的评分和评论会显示在商品页面。卖家需另外评价。',
    tellUsSmthMore: '再多说几句',
    title: '标题',
    title2: '用几个字概括',
    Description: '描述',
    reviewPickStars: '请选择 1 到 5 星',
    reviewNotSent: '评价未发送。请重试。',
    reviewedAlready: '你已经评价过这件商品。',
  },
  ar: {
    reviewProductTitle: 'قيّم المنتج',
    reviewProductSubtitle: 'يظهر تقييمك وتعليقك في صفحة المنتج. أما البائع فتقيّمه على حدة.',
    tellUsSmthMore: 'أخبرنا بالمزيد',
    title: 'العنوان',
    title2: 'لخّصه في بضع كلمات',
    Description: 'الوصف',
    reviewPickStars: 'اختر من 1 إلى 5 نجوم',
    reviewNotSent: 'لم يُرسل التقييم. أعد المحاولة.',
    reviewedAlready: 'لقد قيّمت هذا المنتج من قبل.',
  },
});

/** English in every language. */
export const ratingTexts = definePack(
  {
    en: {
      purchased: 'You have purchased',
      store: 'Store: {store}',
      awful: 'Awful',
      bad: 'Bad',
      ok: 'Ok',
      great: 'Great',
      amazing: 'Amazing',
      placeholder: 'Help other customers by describing your experience',
    },
  },
  { limited: true },
);
