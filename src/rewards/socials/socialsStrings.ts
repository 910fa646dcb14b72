import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const socialsStrings = definePack(
  {
    en: {
      tag: 'GROW YOUR GROUP',
      title: 'CONNECT YOUR SOCIALS',
      subhead:
        'Bind your accounts. Cross-share with one tap. Every signup attributed to your link enters your group at L1.',
      connected: 'Connected',
      autoShare: 'Auto-share supported',
      deepLink: 'Deep-link share only',
      tapConnect: 'Auto-share — tap CONNECT',
      connect: 'CONNECT',
      unbind: 'UNBIND',
      foot: 'OAuth scopes vary by platform. Some only allow programmatic posting (X, Facebook, Telegram); others require you to confirm each share inside their app via a deep-link draft. Either way the referral tag goes out with every share.',
      nowConnected: '{label} connected.',
      notConnected: "Couldn't connect {label}. Please try again.",
      notStarted: "Couldn't start {label} connect: {reason}",
      unknownError: 'unknown error',
      disconnectQuestion: 'Disconnect {label}?',
      disconnectText: "You'll need to reconnect to share posts via this platform again.",
      cancel: 'Cancel',
      disconnect: 'Disconnect',
      disconnected: '{label} disconnected.',
      connectedToAnother: '{label} is connected to {handle} now.',
      notDisconnected: "Couldn't disconnect {label}. Try again.",
    },
  },
  { limited: true },
);
