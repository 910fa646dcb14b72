/*
 * Holds the texts of the help center as data, each in English and Italian, with the screens that
 * the answers lead to. Categories and questions appear in the order written here. A gate ties an
 * entry to a feature, so the help does not explain what the member cannot use. The gates are named
 * functions declared before the content, since the list refers to them as soon as the module
 * loads.
 */
import { getFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { extraScreens } from '@/navigation/extraScreens';
import { screens } from '@/navigation/screens';

import type { HelpCategoryDef } from './HelpCategory';

/**
 * The gates are functions, so a feature is looked up when the gate is asked. A plain value would
 * be fixed when this module loads and would miss a later change of the configuration. This one
 * holds back the whole shopping category with all its questions.
 */
const zibbo = () => getFeature('zibboTab');
/**
 * The switch is a function already and is passed on without being called. It gates the whole
 * category about balance and wallet, and takes part in `zibboCrypto` below.
 */
const crypto = isCryptoRewardsEnabled;
/**
 * Gates the whole category of gift cards.
 */
const gifts = () => getFeature('giftCards');
/**
 * Gates a single question. The rest of its category is about posts and people and does not depend
 * on this feature.
 */
const aiVideo = () => getFeature('aiVideo');
/**
 * Asks for the same feature as the assistant row in the help center, so the question about the
 * assistant and the way to it come and go together.
 */
const corvAI = () => getFeature('corvAI');
/**
 * For the question about paying in the shop with the balance, which needs both features. With the
 * shop on and crypto off, the shopping category keeps its other three questions and loses this
 * one. With the shop off, the gate of the category already removes them all.
 */
const zibboCrypto = () => zibbo() && crypto();

// The packs are keyed by these English texts: change one here, and change it in each of them.
export const HELP_LABELS = {
  title: ['Help center', 'Assistenza'],
  hello: ['How can we help?', 'Come possiamo aiutarti?'],
  search: ['Search a question', 'Cerca una domanda'],
  noResults: [
    "No answers found. Write to us and we'll reply.",
    'Nessuna risposta trovata. Scrivici, ti rispondiamo noi.',
  ],
  topics: ['Topics', 'Argomenti'],
  contactTitle: ["Didn't find your answer?", 'Non hai trovato la risposta?'],
  contact: ['Contact support', "Scrivi all'assistenza"],
} as const;

/**
 * The ids are more than labels: the topic page finds its category by one and opens a question by
 * the other, so a category id must be unique in this list and a question id within its category.
 * An entry without a gate is shown to everyone, and a question without an `action` has an answer
 * and no button. Some answers state rules of the app in words, such as five accounts, three wrong
 * tries or 24 hours. Nothing links these texts to the code behind them, so a change there has to
 * be repeated here in both languages.
 */
export const HELP_CONTENT: readonly HelpCategoryDef[] = [
  {
    id: 'account',
    icon: 'user',
    title: ['Your account', 'Il tuo account'],
    sub: ['Profile, privacy and language', 'Profilo, privacy e lingua'],
    items: [
      {
        id: 'profile',
        q: ['How do I change my name or photo?', 'Come cambio nome o foto?'],
        a: [
          'Edit your profile. A new photo is saved at once; your name when you tap Save.',
          'Modifica il profilo. La foto si salva subito, il nome quando tocchi Salva.',
        ],
        action: { label: ['Edit profile', 'Modifica profilo'], screen: screens.editProfile },
      },
      {
        id: 'private',
        q: ['How do I make my account private?', 'Come rendo privato il mio account?'],
        a: [
          'Turn on Private account in the settings. New followers then need your approval.',
          'Attiva Account privato nelle impostazioni. I nuovi follower avranno bisogno della tua approvazione.',
        ],
        action: { label: ['Open settings', 'Apri le impostazioni'], screen: screens.Settings },
      },
      {
        id: 'language',
        q: ['Can I use another language?', 'Posso usare un’altra lingua?'],
        a: [
          'Yes, there are eight. Switching to or from Arabic needs a restart.',
          'Sì, ce ne sono otto. Il passaggio da o verso l’arabo richiede un riavvio.',
        ],
        action: { label: ['Choose a language', 'Scegli la lingua'], screen: screens.appLanguage },
      },
      {
        id: 'assistant',
        gate: corvAI,
        q: ['What is CorvAI?', 'Cos’è CorvAI?'],
        a: [
          'Our assistant. Ask it about the app in your own words.',
          'Il nostro assistente. Chiedigli dell’app con parole tue.',
        ],
        action: { label: ['Try it', 'Prova'], screen: extraScreens.corvAi },
      },
      {
        id: 'email',
        q: ['How do I change my e-mail address?', 'Come cambio il mio indirizzo e-mail?'],
        a: [
          'We send one code to your current address and one to the new one. Enter both, then log in again.',
          'Inviamo un codice all’indirizzo attuale e uno a quello nuovo. Inseriscili entrambi e accedi di nuovo.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.editEmail },
      },
      {
        id: 'accounts',
        q: ['Can I use more than one account?', 'Posso usare più di un account?'],
        a: [
          'Yes, up to five on one phone. Add them and switch between them in the menu.',
          'Sì, fino a cinque su un telefono. Aggiungili e passa dall’uno all’altro dal menu.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.menuTab },
      },
      {
        id: 'pin',
        q: ['I forgot my PIN. What now?', 'Ho dimenticato il PIN. Cosa faccio?'],
        a: [
          'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.',
          'Dopo tre tentativi errati puoi chiedere un codice via e-mail. Usalo per impostare una nuova password e il blocco viene rimosso.',
        ],
      },
      {
        id: 'delete',
        q: ['How do I delete my account?', 'Come elimino il mio account?'],
        a: [
          'At the very end of the menu. Your profile, posts and stories are then no longer visible.',
          'In fondo al menu. Profilo, post e storie non saranno più visibili.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.menuTab },
      },
    ],
  },
  {
    id: 'social',
    icon: 'image',
    title: ['Posts and people', 'Post e persone'],
    sub: ['Sharing on Fennik', 'Condividere su Fennik'],
    items: [
      {
        id: 'audience',
        q: ['Who can see my posts?', 'Chi può vedere i miei post?'],
        a: [
          'You choose: everyone, your friends or only you. Set the default in the post settings.',
          'Scegli tu: tutti, gli amici o solo tu. Imposta la scelta predefinita nelle impostazioni dei post.',
        ],
        action: { label: ['Open settings', 'Apri le impostazioni'], screen: screens.postSettings },
      },
      {
        id: 'block',
        q: ['How do I block someone?', 'Come blocco qualcuno?'],
        a: [
          'Open the menu on their profile and choose Block. You can undo it at any time.',
          'Apri il menu del suo profilo e scegli Blocca. Puoi annullare quando vuoi.',
        ],
        action: { label: ['Blocked accounts', 'Account bloccati'], screen: screens.blockedUser },
      },
      {
        id: 'notifications',
        q: ['How do I get fewer notifications?', 'Come ricevo meno notifiche?'],
        a: [
          'Turn off the kinds you don’t need, or mute them all.',
          'Disattiva quelle che non ti servono o silenziale tutte.',
        ],
        action: { label: ['Open settings', 'Apri le impostazioni'], screen: screens.NotificationPreferences },
      },
      {
        id: 'ai-video',
        gate: aiVideo,
        q: ['Can I make a video with AI?', 'Posso creare un video con l’IA?'],
        a: [
          'Yes, in the video studio. Such videos are labelled as made with AI.',
          'Sì, nello studio video. Questi video sono indicati come creati con l’IA.',
        ],
        action: { label: ['Try it', 'Prova'], screen: extraScreens.aiVideoStudio },
      },
      {
        id: 'stories',
        q: ['How long does a story last?', 'Quanto dura una storia?'],
        a: [
          '24 hours. Add it to a highlight to keep it on your profile.',
          '24 ore. Mettila in evidenza per tenerla sul profilo.',
        ],
      },
      {
        id: 'report',
        q: ['How do I report a post?', 'Come segnalo un post?'],
        a: [
          'Open the post’s menu, choose Report and pick a reason.',
          'Apri il menu del post, scegli Segnala e indica il motivo.',
        ],
      },
    ],
  },
  {
    id: 'chat',
    icon: 'message-circle',
    title: ['Chats', 'Chat'],
    sub: ['Messages and privacy', 'Messaggi e privacy'],
    items: [
      {
        id: 'receipts',
        q: ['Can others see that I read their message?', 'Gli altri vedono che ho letto il messaggio?'],
        a: [
          'Yes, unless you turn off read receipts in the settings.',
          'Sì, a meno che tu non disattivi le conferme di lettura nelle impostazioni.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.Settings },
      },
      {
        id: 'message',
        q: ['How do I pin, edit or delete a message?', 'Come fisso, modifico o elimino un messaggio?'],
        a: [
          'Hold the message to see what you can do with it. To reply, swipe it sideways.',
          'Tieni premuto il messaggio per vedere le azioni. Per rispondere, scorrilo di lato.',
        ],
      },
    ],
  },
  {
    id: 'shopping',
    icon: 'shopping-bag',
    gate: zibbo,
    title: ['Shopping on Zibbo', 'Acquisti su Zibbo'],
    sub: ['Finding and paying', 'Cercare e pagare'],
    items: [
      {
        id: 'wishlist',
        q: ['How do I keep a product for later?', 'Come salvo un prodotto?'],
        a: ['Tap its heart, and it waits in your wishlist.', 'Tocca il cuore e lo ritrovi nei preferiti.'],
        action: { label: ['Wishlist', 'Preferiti'], screen: screens.whishlist },
      },
      {
        id: 'balance',
        gate: zibboCrypto,
        q: ['Can I pay with my balance?', 'Posso pagare con il saldo?'],
        a: [
          'Yes. Choose it at checkout when it covers the total.',
          'Sì. Sceglilo al pagamento se copre il totale.',
        ],
      },
      {
        id: 'order',
        q: ['How do I place an order?', 'Come faccio un ordine?'],
        a: [
          'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.',
          'Metti i prodotti nel carrello, scegli indirizzo e spedizione, poi paga. Vedi il totale prima di confermare.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.yourcart },
      },
      {
        id: 'invoices',
        q: ['Where are my invoices?', 'Dove sono le mie fatture?'],
        a: [
          'At the end of the settings. Each one opens as a PDF that you can save or share.',
          'In fondo alle impostazioni. Ognuna si apre in PDF, da salvare o condividere.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.Settings },
      },
    ],
  },
  {
    id: 'money',
    icon: 'credit-card',
    gate: crypto,
    title: ['Balance and wallet', 'Saldo e wallet'],
    sub: ['Your money', 'Il tuo denaro'],
    items: [
      {
        id: 'top-up',
        q: ['How do I add money?', 'Come aggiungo denaro?'],
        a: [
          'Open Corvanta Pay and choose Top up. The methods depend on your country.',
          'Apri Corvanta Pay e scegli Ricarica. I metodi dipendono dal tuo Paese.',
        ],
        action: {
          label: ['Top up', 'Ricarica'],
          screen: screens.corvantaPayHome,
          params: { action: 'topup' },
        },
      },
      {
        id: 'phrase',
        q: ['What is the recovery phrase?', 'Cos’è la frase di recupero?'],
        a: [
          'The words that restore your wallet. Keep them on paper and tell nobody, not even us.',
          'Le parole che ripristinano il wallet. Conservale su carta e non dirle a nessuno, nemmeno a noi.',
        ],
      },
      {
        id: 'send',
        q: ['Can I take back money that I sent?', 'Posso annullare un invio di denaro?'],
        a: [
          'No. Check the recipient and the amount before you confirm.',
          'No. Controlla destinatario e importo prima di confermare.',
        ],
      },
      {
        id: 'statement',
        q: ['Where can I see what I paid and received?', 'Dove vedo cosa ho pagato e ricevuto?'],
        a: [
          'Your statement lists every movement of your balance, and you can export it.',
          'L’estratto conto elenca ogni movimento del saldo e puoi esportarlo.',
        ],
        action: { label: ['Open', 'Apri'], screen: screens.walletStatement },
      },
    ],
  },
  {
    id: 'gifts',
    icon: 'gift',
    gate: gifts,
    title: ['Gift cards', 'Carte regalo'],
    sub: ['Buying a card', 'Acquistare una carta'],
    items: [
      {
        id: 'buy',
        q: ['How do I buy a gift card?', 'Come compro una carta regalo?'],
        a: ['Pick a value, then pay from your balance.', 'Scegli un importo, poi paga con il saldo.'],
        action: { label: ['Try it', 'Prova'], screen: screens.giftCards },
      },
    ],
  },
];
