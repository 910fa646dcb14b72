import { definePack } from '@/i18n/definePack';

/** Whose the phone's wallets are, and what becomes of one that is left. */
export const ownerStrings = definePack({
  en: {
    foundTitle: 'A wallet is already on this phone',
    foundBody: 'Is {address} yours? Link it only if you made it.',
    makeNew: 'No, make a new one',
    createHere: 'Create a wallet on this phone',
    replaceBody:
      'Your account will use the new wallet. What is in {address} stays there, and only its 12 words or its key can reach it.',
    deleteWhilePaying: 'vCVQ that you bought is still on its way to this wallet and would be lost.',
    deleteWhileMigrating:
      'What you have already moved to your new wallet is kept: it comes back when you create a wallet on this phone.',
    keptTitle: 'A wallet that you never finished moving to',
    keptBody: 'It may hold funds. Its 12 words are still on this phone: write them down.',
  },
  it: {
    foundTitle: 'Su questo telefono c’è già un wallet',
    foundBody: '{address} è tuo? Collegalo solo se l’hai creato tu.',
    makeNew: 'No, creane uno nuovo',
    createHere: 'Crea un wallet su questo telefono',
    replaceBody:
      'Il tuo account userà il nuovo wallet. Ciò che si trova in {address} resta lì, accessibile solo con le sue 12 parole o la sua chiave.',
    deleteWhilePaying:
      'I vCVQ che hai acquistato stanno ancora arrivando in questo wallet e andrebbero persi.',
    deleteWhileMigrating:
      'Ciò che hai già spostato nel nuovo wallet è al sicuro: lo ritrovi creando un wallet su questo telefono.',
    keptTitle: 'Un wallet verso cui non hai finito il trasferimento',
    keptBody: 'Potrebbe contenere fondi. Le sue 12 parole sono ancora su questo telefono: scrivile.',
  },
  es: {
    foundTitle: 'Ya hay un monedero en este teléfono',
    foundBody: '¿Es tuyo {address}? Vincúlalo solo si lo creaste tú.',
    makeNew: 'No, crear uno nuevo',
    createHere: 'Crear un monedero en este teléfono',
    replaceBody:
      'Tu cuenta usará el monedero nuevo. Lo que hay en {address} se queda allí y solo se alcanza con sus 12 palabras o su clave.',
    deleteWhilePaying: 'Los vCVQ que compraste aún están de camino a este monedero y se perderían.',
    deleteWhileMigrating:
      'Lo que ya moviste a tu monedero nuevo se conserva: vuelve cuando crees un monedero en este teléfono.',
    keptTitle: 'Un monedero al que no terminaste de mudarte',
    keptBody: 'Puede tener fondos. Sus 12 palabras siguen en este teléfono: anótalas.',
  },
  fr: {
    foundTitle: 'Il y a déjà un portefeuille sur ce téléphone',
    foundBody: '{address} est à toi ? Ne le relie que si tu l’as créé.',
    makeNew: 'Non, en créer un nouveau',
    createHere: 'Créer un portefeuille sur ce téléphone',
    replaceBody:
      'Ton compte utilisera le nouveau portefeuille. Ce que contient {address} y reste, accessible seulement avec ses 12 mots ou sa clé.',
    deleteWhilePaying:
      'Les vCVQ que tu as achetés sont encore en route vers ce portefeuille et seraient perdus.',
    deleteWhileMigrating:
      'Ce que tu as déjà déplacé vers ton nouveau portefeuille est gardé : tu le retrouves en créant un portefeuille sur ce téléphone.',
    keptTitle: 'Un portefeuille vers lequel le transfert n’est pas terminé',
    keptBody: 'Il contient peut-être des fonds. Ses 12 mots sont encore sur ce téléphone : note-les.',
  },
  ru: {
    foundTitle: 'На этом телефоне уже есть кошелёк',
    foundBody: '{address} — ваш? Привяжите его, только если создали его сами.',
    makeNew: 'Нет, создать новый',
    createHere: 'Создать кошелёк на этом телефоне',
    replaceBody:
      'Ваш аккаунт перейдёт на новый кошелёк. Средства на {address} останутся там: доступ к ним дадут только его 12 слов или ключ.',
    deleteWhilePaying: 'Купленные вами vCVQ ещё в пути на этот кошелёк и будут потеряны.',
    deleteWhileMigrating:
      'То, что вы уже перевели на новый кошелёк, сохранится: оно вернётся, когда вы создадите кошелёк на этом телефоне.',
    keptTitle: 'Кошелёк, на который вы не закончили переход',
    keptBody: 'На нём могут быть средства. Его 12 слов ещё на этом телефоне: запишите их.',
  },
  hi: {
    foundTitle: 'इस फ़ोन पर पहले से एक वॉलेट है',
    foundBody: 'क्या {address} आपका है? तभी जोड़ें जब इसे आपने बनाया हो।',
    makeNew: 'नहीं, नया बनाएँ',
    createHere: 'इस फ़ोन पर वॉलेट बनाएँ',
    replaceBody:
      'आपका खाता नया वॉलेट इस्तेमाल करेगा। {address} में जो है वह वहीं रहेगा, और सिर्फ़ उसके 12 शब्दों या उसकी की से मिलेगा।',
    deleteWhilePaying: 'आपके खरीदे vCVQ अभी इस वॉलेट में आ रहे हैं और खो जाएँगे।',
    deleteWhileMigrating: 'जो आप नए वॉलेट में भेज चुके हैं वह सुरक्षित है: इस फ़ोन पर वॉलेट बनाने पर वह लौट आएगा।',
    keptTitle: 'एक वॉलेट जिसमें जाना पूरा नहीं हुआ',
    keptBody: 'उसमें पैसे हो सकते हैं। उसके 12 शब्द अब भी इस फ़ोन पर हैं: उन्हें लिख लें।',
  },
  cn: {
    foundTitle: '此手机上已有一个钱包',
    foundBody: '{address} 是您的吗？只有由您创建时才可关联。',
    makeNew: '不是，新建一个',
    createHere: '在此手机上创建钱包',
    replaceBody: '您的账户将使用新钱包。{address} 中的资产会留在原处，只能用它的 12 个单词或私钥取回。',
    deleteWhilePaying: '您购买的 vCVQ 仍在转入此钱包的途中，删除后将会丢失。',
    deleteWhileMigrating: '您已转入新钱包的资产会保留：在此手机上创建钱包时即可恢复。',
    keptTitle: '一个尚未迁移完成的钱包',
    keptBody: '其中可能有资产。它的 12 个单词仍在此手机上，请抄写下来。',
  },
  ar: {
    foundTitle: 'توجد محفظة على هذا الهاتف بالفعل',
    foundBody: 'هل {address} لك؟ اربطها فقط إذا كنت من أنشأها.',
    makeNew: 'لا، أنشئ محفظة جديدة',
    createHere: 'إنشاء محفظة على هذا الهاتف',
    replaceBody:
      'سيستخدم حسابك المحفظة الجديدة. ما في {address} يبقى هناك، ولا يمكن الوصول إليه إلا بكلماته الـ12 أو بمفتاحه.',
    deleteWhilePaying: 'رصيد vCVQ الذي اشتريته ما زال في طريقه إلى هذه المحفظة وسيضيع.',
    deleteWhileMigrating: 'ما نقلته إلى محفظتك الجديدة محفوظ: يعود عندما تنشئ محفظة على هذا الهاتف.',
    keptTitle: 'محفظة لم تُكمل الانتقال إليها',
    keptBody: 'قد تحتوي على أموال. كلماتها الـ12 ما زالت على هذا الهاتف: اكتبها.',
  },
});
