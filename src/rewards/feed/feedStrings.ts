import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const feedStrings = definePack(
  {
    en: {
      tag: 'CORVANTA · NETWORK',
      title: 'ACTIVITY FEED',
      subtitle: 'Network activity from your verified-active community. Rewards open in Phase 2.',
      ambassador: 'FOUNDING AMBASSADOR',
      rewards: 'REWARDS',
      adjustments: 'ADJUSTMENTS',
      events: 'EVENTS',
      loading: 'Loading feed…',
      empty: 'NO ACTIVITY YET',
      emptyText:
        "When your verified-active community grows — welcome bonuses, setup rewards, and community rewards from your network — you'll see the events here.",
      foot: 'Founding Ambassador status — non-cash, based on verified community activity. Network seeding qualifications open in Phase 2.',
      signedOut: "You're signed out. Sign in again to see your rewards.",
      failed: "Couldn't load your rewards. Pull to retry.",
    },
  },
  { limited: true },
);
