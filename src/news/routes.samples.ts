/*
 * Lists sample params for the news routes, keyed by route name. An entry is one sample or a list
 * of them, where `way` tells the variants apart, and a sample without `params` opens its route
 * with none.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * The article comes in three states: by id alone, with its content handed over for drawing at
 * once, and with an id that finds nothing.
 */
export const samples: RouteSamples = {
  CorvNewsTab: {},
  CorvNewsArticle: [
    { params: { id: '33' } },
    {
      way: 'from the channel',
      params: {
        id: '1',
        article: {
          id: '1',
          title: 'Night trams return to the old town of Trieste from next month',
          content: 'The plan had been waiting for two years.',
          files: [{ url: '/files/seed/photos/city-night.jpg', mimetype: 'image/jpeg' }],
          publishMode: 'real',
          verified: true,
          country: 'IT',
          category: 'City',
        },
      },
    },
    { way: 'that has gone', params: { id: '99999' } },
  ],
  CorvNewsComposer: {},
  CorvNewsGroups: [{}, { way: 'from an invite', params: { inviteCode: 'sample' } }],
  // No seed can put a group's key on the phone, so this shows one that it does not hold.
  CorvNewsGroupChat: { params: { groupPublicId: 'unknown' } },
  CorvNewsSafety: [{ params: { next: 'composer' } }, { way: 'to read it again' }],
};
