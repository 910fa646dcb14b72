import { definePack } from '@/i18n/definePack';

export const receiveStrings = definePack({
  en: {
    walletReceiveTag: 'RECEIVE',
    walletReceiveTitle: 'ADD FUNDS',
    walletReceiveNoAddress:
      "Your Corvanta wallet has no personal deposit address. To add funds use Top up: we'll give you the exact USDC amount to send on the Polygon network.",
    walletReceiveTopUp: 'TOP UP rAVUD',
    walletReceiveFriends:
      'To receive rAVUD or vCVQ from another Corvanta user, ask them to send it to your @username from their wallet.',
  },
  it: {
    walletReceiveTag: 'RICEVI',
  },
  es: {
    walletReceiveTag: 'RECIBIR',
  },
  fr: {
    walletReceiveTag: 'RECEVOIR',
  },
  ru: {
    walletReceiveTag: 'ПОЛУЧИТЬ',
  },
  hi: {
    walletReceiveTag: 'पाएँ',
  },
  cn: {
    walletReceiveTag: '接收',
  },
  ar: {
    walletReceiveTag: 'استلام',
  },
});
