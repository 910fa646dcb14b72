/*
 * Holds the wording of the deposit yield card in eight languages, each with the same eight keys.
 * The card picks its texts with `usePack` and puts values into the braces with `fill`. The names
 * in the braces are therefore shared with the card: `rate`, `minimum`, `share` and `amount` have
 * to stay untranslated and spelled alike in each language. Renaming one here means renaming it in
 * the card's calls too.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Values differ in whether they bring their unit. `{minimum}` and `{amount}` arrive complete, as
 * "€1,234.5" or "0.41 rAVUD", so no text adds a currency to them. `{rate}` and `{share}` are bare
 * numbers, so the text writes the percent sign: a rate of 4 gives "4% / year". The card appends a
 * colon and the figures to `condEur` and `condVcvq`, which is why they end without punctuation.
 * `active` and `earned` are joined into one line, so neither closes with a full stop, and `earned`
 * starts in lower case where the script has it.
 */
export const yieldStrings = definePack({
  en: {
    title: 'Deposit Account',
    perYear: '{rate}% / year',
    intro:
      'Earn {rate}% per year on your euro deposit, paid daily in rAVUD — keep at least {minimum} received by bank transfer and {share}% of your portfolio in vCVQ.',
    condEur: 'Deposited by bank transfer',
    condVcvq: 'vCVQ share of portfolio',
    active: 'Active — about {amount} per day',
    earned: 'earned so far {amount}',
    meet: 'Meet both conditions to start earning.',
  },
  it: {
    title: 'Conto deposito',
    perYear: '{rate}% / anno',
    intro:
      'Guadagna il {rate}% all’anno sul tuo deposito in euro, pagato ogni giorno in rAVUD: mantieni almeno {minimum} ricevuti con bonifico e il {share}% del portafoglio in vCVQ.',
    condEur: 'Depositati con bonifico',
    condVcvq: 'Quota vCVQ del portafoglio',
    active: 'Attivo: circa {amount} al giorno',
    earned: 'guadagnati finora {amount}',
    meet: 'Soddisfa entrambe le condizioni per iniziare a guadagnare.',
  },
  es: {
    title: 'Cuenta de depósito',
    perYear: '{rate}% / año',
    intro:
      'Gana un {rate}% al año con tu depósito en euros, pagado a diario en rAVUD: mantén al menos {minimum} recibidos por transferencia y el {share}% de tu cartera en vCVQ.',
    condEur: 'Depositado por transferencia',
    condVcvq: 'Parte de vCVQ en la cartera',
    active: 'Activo: unos {amount} al día',
    earned: 'ganado hasta ahora {amount}',
    meet: 'Cumple ambas condiciones para empezar a ganar.',
  },
  fr: {
    title: 'Compte de dépôt',
    perYear: '{rate}% / an',
    intro:
      'Gagne {rate}% par an sur ton dépôt en euros, versés chaque jour en rAVUD : garde au moins {minimum} reçus par virement et {share}% de ton portefeuille en vCVQ.',
    condEur: 'Déposé par virement',
    condVcvq: 'Part de vCVQ du portefeuille',
    active: 'Actif : environ {amount} par jour',
    earned: 'gagné jusqu’ici {amount}',
    meet: 'Remplis les deux conditions pour commencer à gagner.',
  },
  ru: {
    title: 'Депозитный счёт',
    perYear: '{rate}% / год',
    intro:
      'Получайте {rate}% годовых на депозит в евро с ежедневной выплатой в rAVUD: держите не меньше {minimum}, полученных банковским переводом, и {share}% портфеля в vCVQ.',
    condEur: 'Внесено банковским переводом',
    condVcvq: 'Доля vCVQ в портфеле',
    active: 'Активно: около {amount} в день',
    earned: 'получено {amount}',
    meet: 'Выполните оба условия, чтобы начать зарабатывать.',
  },
  hi: {
    title: 'जमा खाता',
    perYear: '{rate}% / वर्ष',
    intro:
      'अपनी यूरो जमा पर हर साल {rate}% कमाएँ, जो रोज़ rAVUD में मिलता है: बैंक ट्रांसफ़र से मिले कम से कम {minimum} और पोर्टफ़ोलियो का {share}% vCVQ में रखें।',
    condEur: 'बैंक ट्रांसफ़र से जमा',
    condVcvq: 'पोर्टफ़ोलियो में vCVQ का हिस्सा',
    active: 'सक्रिय: लगभग {amount} प्रतिदिन',
    earned: 'अब तक कमाया {amount}',
    meet: 'कमाई शुरू करने के लिए दोनों शर्तें पूरी करें।',
  },
  cn: {
    title: '存款账户',
    perYear: '{rate}% / 年',
    intro:
      '你的欧元存款每年可赚取 {rate}%，每日以 rAVUD 支付：请保留至少 {minimum} 通过银行转账收到的资金，并将投资组合的 {share}% 保持为 vCVQ。',
    condEur: '通过银行转账存入',
    condVcvq: 'vCVQ 占投资组合比例',
    active: '已生效：每天约 {amount}',
    earned: '迄今已赚取 {amount}',
    meet: '满足两个条件即可开始赚取收益。',
  },
  ar: {
    title: 'حساب الإيداع',
    perYear: '{rate}% / سنة',
    intro:
      'اربح {rate}% سنويًا على إيداعك باليورو، تُدفع يوميًا بعملة rAVUD: احتفظ بما لا يقل عن {minimum} مستلمة بتحويل مصرفي و{share}% من محفظتك الاستثمارية بعملة vCVQ.',
    condEur: 'المودع بتحويل مصرفي',
    condVcvq: 'حصة vCVQ من المحفظة',
    active: 'مفعّل: نحو {amount} يوميًا',
    earned: 'المكتسب حتى الآن {amount}',
    meet: 'استوفِ الشرطين لتبدأ الكسب.',
  },
});
