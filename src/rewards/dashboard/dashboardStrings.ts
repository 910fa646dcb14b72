import { definePack } from '@/i18n/definePack';

/** The same in every language. */
export const dashboardStrings = definePack(
  {
    en: {
      tag: 'DASHBOARD',
      title: 'YOUR STATS',
      subtitle: 'Network status, rank, community size — refreshed live.',
      ambassador: 'FOUNDING AMBASSADOR',
      earnedFrom: '$vCVQ from your verified-active community',
      rank: 'RANK',
      next: 'NEXT ',
      top: '◆ CROWN — top of the ladder',
      groupSize: 'GROUP SIZE',
      members: 'community members',
      active: 'ACTIVE 90D',
      verified: 'verified active',
      metrics: 'RANK METRICS',
      directs: 'Direct referrals',
      downline: 'Verified-active downline',
      groupVolume: 'Group volume',
      personalVolume: 'Personal volume',
      foot: 'Founding Ambassador status — non-cash, based on verified community activity. Stats refresh on focus + pull-to-refresh.',
    },
  },
  { limited: true },
);
