import { getFeature } from '@/config/appConfigStore';
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { extraScreens } from '@/navigation/extraScreens';
import { screens } from '@/navigation/screens';

import type { HelpCategoryDef } from './HelpCategory';

const zibbo = () => getFeature('zibboTab');
const crypto = isCryptoRewardsEnabled;
const gifts = () => getFeature('giftCards');
const aiVideo = () => getFeature('aiVideo');
const corvAI = () => getFeature('corvAI');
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
        a: [
          'Pick a brand and a value, then pay from your balance.',
          'Scegli marchio e importo, poi paga con il saldo.',
        ],
        action: { label: ['Try it', 'Prova'], screen: screens.giftCards },
      },
    ],
  },
];
