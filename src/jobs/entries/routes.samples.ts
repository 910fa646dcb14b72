/*
 * Sample params for opening both editors, each with an existing entry and without one, which
 * starts a new entry; a way tells the second sample of a screen from its first.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  corvinEditExperience: [
    {
      params: {
        experience: {
          id: '6',
          companyId: '6',
          companyName: 'Northlight Studio',
          companyCountry: 'IT',
          companyVerified: true,
          title: 'Design lead',
          employmentType: 'full_time',
          current: true,
          startDate: '2021-03',
        },
      },
    },
    { way: 'a new one' },
  ],
  corvinEditEducation: [
    {},
    {
      way: 'an old one',
      params: { education: { id: '1', schoolName: 'Polytechnic of Milan', degree: 'BA' } },
    },
  ],
};
