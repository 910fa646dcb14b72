/*
 * Holds the texts around receiving funds in eight languages, each with the same six keys.
 * Components pick the current language with `usePack`, and `fill` then puts values in place of
 * names in braces. `FramedQrCode` reads `walletReceiveQrCode` this way, as the spoken label of its
 * image.
 */
import { definePack } from '@/i18n/definePack';

/**
 * A key added to one language belongs in all eight, or a reader of another would lack that text.
 * `{payload}` must keep its exact spelling, since `FramedQrCode` fills it by that name, but it may
 * stand anywhere: Hindi and Chinese begin with it, Russian puts it after a colon. Token and
 * network names stay in Latin letters everywhere. `walletReceiveNoAddress` tells the reader to use
 * the top-up action by the word that `walletReceiveTopUp` also carries (Ricarica and RICARICA,
 * Recargar and RECARGAR), so change the two together. The Chinese texts are keyed `cn`, not the
 * language code `zh`.
 */
export const receiveStrings = definePack({
  en: {
    walletReceiveQrCode: 'QR code of {payload}',
    walletReceiveTag: 'RECEIVE',
    walletReceiveTitle: 'ADD FUNDS',
    walletReceiveNoAddress:
      "Your Corvanta wallet has no personal deposit address. To add funds use Top up: we'll give you the exact USDC amount to send on the Polygon network.",
    walletReceiveTopUp: 'TOP UP rAVUD',
    walletReceiveFriends:
      'To receive rAVUD or vCVQ from another Corvanta user, ask them to send it to your @username from their wallet.',
  },
  it: {
    walletReceiveQrCode: 'Codice QR di {payload}',
    walletReceiveTag: 'RICEVI',
    walletReceiveTitle: 'AGGIUNGI FONDI',
    walletReceiveNoAddress:
      'Il tuo wallet Corvanta non ha un indirizzo di deposito personale. Per aggiungere fondi usa Ricarica: ti indicheremo l’importo esatto in USDC da inviare sulla rete Polygon.',
    walletReceiveTopUp: 'RICARICA rAVUD',
    walletReceiveFriends:
      'Per ricevere rAVUD o vCVQ da un altro utente Corvanta, chiedigli di inviarli al tuo @nomeutente dal suo wallet.',
  },
  es: {
    walletReceiveQrCode: 'Código QR de {payload}',
    walletReceiveTag: 'RECIBIR',
    walletReceiveTitle: 'AÑADIR FONDOS',
    walletReceiveNoAddress:
      'Tu monedero Corvanta no tiene dirección de depósito personal. Para añadir fondos usa Recargar: te daremos el importe exacto de USDC que enviar por la red Polygon.',
    walletReceiveTopUp: 'RECARGAR rAVUD',
    walletReceiveFriends:
      'Para recibir rAVUD o vCVQ de otro usuario de Corvanta, pídele que los envíe a tu @usuario desde su monedero.',
  },
  fr: {
    walletReceiveQrCode: 'Code QR de {payload}',
    walletReceiveTag: 'RECEVOIR',
    walletReceiveTitle: 'AJOUTER DES FONDS',
    walletReceiveNoAddress:
      'Ton portefeuille Corvanta n’a pas d’adresse de dépôt personnelle. Utilise Recharger : nous t’indiquerons la somme exacte d’USDC à envoyer sur le réseau Polygon.',
    walletReceiveTopUp: 'RECHARGER EN rAVUD',
    walletReceiveFriends:
      'Pour recevoir des rAVUD ou des vCVQ d’un autre membre, demande-lui de les envoyer à ton @utilisateur depuis son portefeuille.',
  },
  ru: {
    walletReceiveQrCode: 'QR-код: {payload}',
    walletReceiveTag: 'ПОЛУЧИТЬ',
    walletReceiveTitle: 'ПОПОЛНЕНИЕ',
    walletReceiveNoAddress:
      'У кошелька Corvanta нет личного адреса для пополнения. Нажмите «Пополнить»: мы покажем, сколько именно USDC отправить в сети Polygon.',
    walletReceiveTopUp: 'ПОПОЛНИТЬ rAVUD',
    walletReceiveFriends:
      'Чтобы получить rAVUD или vCVQ от другого пользователя Corvanta, попросите отправить их из кошелька на ваше @имя.',
  },
  hi: {
    walletReceiveQrCode: '{payload} का QR कोड',
    walletReceiveTag: 'पाएँ',
    walletReceiveTitle: 'पैसे जोड़ें',
    walletReceiveNoAddress:
      'आपके Corvanta वॉलेट का निजी जमा पता नहीं है। पैसे जोड़ने के लिए टॉप अप चुनें: हम Polygon नेटवर्क पर भेजने की सटीक USDC राशि बताएँगे।',
    walletReceiveTopUp: 'rAVUD टॉप अप',
    walletReceiveFriends: 'दूसरे Corvanta यूज़र से rAVUD या vCVQ पाने के लिए उनसे अपने @यूज़रनेम पर वॉलेट से भेजने को कहें।',
  },
  cn: {
    walletReceiveQrCode: '{payload} 的二维码',
    walletReceiveTag: '接收',
    walletReceiveTitle: '添加资金',
    walletReceiveNoAddress:
      '你的 Corvanta 钱包没有个人充值地址。请使用“充值”，我们会给出需在 Polygon 网络上发送的准确 USDC 数额。',
    walletReceiveTopUp: '充值 rAVUD',
    walletReceiveFriends: '如需接收其他 Corvanta 用户的 rAVUD 或 vCVQ，请对方从钱包发送到你的 @用户名。',
  },
  ar: {
    walletReceiveQrCode: 'رمز QR لـ {payload}',
    walletReceiveTag: 'استلام',
    walletReceiveTitle: 'إضافة أموال',
    walletReceiveNoAddress:
      'ليس لمحفظة Corvanta عنوان إيداع شخصي. لإضافة أموال استخدم «شحن الرصيد» وسنعطيك مبلغ USDC الدقيق لإرساله عبر شبكة Polygon.',
    walletReceiveTopUp: 'شحن rAVUD',
    walletReceiveFriends:
      'لاستلام rAVUD أو vCVQ من مستخدم آخر، اطلب منه إرسالها من محفظته إلى اسم المستخدم الخاص بك.',
  },
});
