import { definePack } from '@/i18n/definePack';

/** The invitation into the store builder, which the seller home shows. */
export const zibboAiEntryStrings = definePack({
  en: {
    eyebrow: 'Zibbo · Store builder',
    entryTitle: 'Your store in minutes',
    aiCreate: 'Create a store with AI',
    aiCreateSub: 'Answer a few questions: name, logo, texts and products are ready for you.',
    freeBadge: 'First one free',
    priceBadge: '€{price} · from a PDF €{pdf}',
  },
  it: {
    eyebrow: 'Zibbo · Crea negozio',
    entryTitle: 'Il tuo negozio in pochi minuti',
    aiCreate: 'Crea un negozio con l’IA',
    aiCreateSub: 'Rispondi a qualche domanda: nome, logo, testi e prodotti sono pronti per te.',
    freeBadge: 'La prima è gratis',
    priceBadge: '{price} € · da un PDF {pdf} €',
  },
  es: {
    eyebrow: 'Zibbo · Creador de tiendas',
    entryTitle: 'Tu tienda en minutos',
    aiCreate: 'Crear una tienda con IA',
    aiCreateSub: 'Responde a unas preguntas: nombre, logo, textos y productos, listos para ti.',
    freeBadge: 'La primera es gratis',
    priceBadge: '{price} € · desde un PDF {pdf} €',
  },
  fr: {
    eyebrow: 'Zibbo · Créateur de boutique',
    entryTitle: 'Ta boutique en quelques minutes',
    aiCreate: 'Créer une boutique avec l’IA',
    aiCreateSub: 'Réponds à quelques questions : nom, logo, textes et produits sont prêts pour toi.',
    freeBadge: 'La première est gratuite',
    priceBadge: '{price} € · depuis un PDF {pdf} €',
  },
  ru: {
    eyebrow: 'Zibbo · Конструктор магазинов',
    entryTitle: 'Ваш магазин за пару минут',
    aiCreate: 'Создать магазин с ИИ',
    aiCreateSub: 'Ответьте на пару вопросов: название, логотип, тексты и товары будут готовы.',
    freeBadge: 'Первый раз бесплатно',
    priceBadge: '{price} € · из PDF {pdf} €',
  },
  hi: {
    eyebrow: 'Zibbo · स्टोर बिल्डर',
    entryTitle: 'मिनटों में आपका स्टोर',
    aiCreate: 'AI से स्टोर बनाएँ',
    aiCreateSub: 'कुछ सवालों के जवाब दें: नाम, लोगो, टेक्स्ट और प्रोडक्ट तैयार मिलेंगे।',
    freeBadge: 'पहली बार मुफ़्त',
    priceBadge: '€{price} · PDF से €{pdf}',
  },
  cn: {
    eyebrow: 'Zibbo · 开店助手',
    entryTitle: '几分钟开好你的店铺',
    aiCreate: '用 AI 创建店铺',
    aiCreateSub: '回答几个问题，名称、标志、文案和商品就都准备好了。',
    freeBadge: '首次免费',
    priceBadge: '€{price} · 从 PDF €{pdf}',
  },
  ar: {
    eyebrow: '‏Zibbo · منشئ المتاجر',
    entryTitle: 'متجرك في دقائق',
    aiCreate: 'أنشئ متجرًا بالذكاء الاصطناعي',
    aiCreateSub: 'أجب عن بضعة أسئلة: الاسم والشعار والنصوص والمنتجات جاهزة لك.',
    freeBadge: 'الأولى مجانية',
    priceBadge: '{price} € · من ملف PDF {pdf} €',
  },
});
