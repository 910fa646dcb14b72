import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const leaderboardStrings = definePack(
  {
    en: {
      tag: 'CORVANTA · FOUNDING AMBASSADOR',
      title: 'LEADERBOARD',
      subtitle: 'Ranked by your verified-active community. Network seeding for Phase 2.',
      you: 'YOU',
      top: 'TOP {n}',
      globalMaster: 'GLOBALMASTER',
      verifiedActive: 'VERIFIED-ACTIVE',
      empty: 'NETWORK SEEDING STARTS NOW',
      emptyText: 'Invite your community to climb the Founding Ambassador board.',
      unavailable: 'Leaderboard unavailable',
      offline: 'The network service is temporarily offline. Try again in a few minutes.',
      failed: "We couldn't load the leaderboard. Try again.",
      retry: 'RETRY',
    },
  },
  { limited: true },
);
