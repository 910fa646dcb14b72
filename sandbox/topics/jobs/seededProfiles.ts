/*
 * Supplies the starting profiles and the list of views as plain data. Both are functions and not
 * constants, so that `ago` and `fromNow` are worked out at the call: a deadline 14 days ahead or a
 * view two hours old counts from then, and a second call builds fresh objects that share nothing
 * with the first. Profiles are keyed by username and a name may be absent: Liam has a view in the
 * list but no profile here, so a reader of this data has to cope with a missing seed.
 */
import { ago, fromNow } from '../../kit/time.ts';
import type { Username } from '../../world/people.ts';
import type { StoredProfile } from './profiles.ts';

/**
 * A seed holds just the fields worth setting, and whoever turns it into a `StoredProfile` has to
 * fill in the rest. Amara, for example, has a headline, an industry and a location, but no skills,
 * experiences or education. The three lists are taken out of the stored type first because they
 * have a different shape here.
 */
type Seed = Partial<Omit<StoredProfile, 'skills' | 'experiences' | 'education'>> & {
  /**
   * Bare names, such as 'Figma', in place of the stored form of a skill.
   */
  skills?: string[];
  /**
   * Entries are written without an `id`, so one has to be given to them before a route can find
   * them by it. The other fields keep their stored types, so a misspelt status fails the type
   * check.
   */
  experiences?: Omit<StoredProfile['experiences'][number], 'id'>[];
  education?: Omit<StoredProfile['education'][number], 'id'>[];
};

/**
 * These numbers are ids of organisation pages and have to agree with the companies that
 * `getCompany` knows. An entry that carries one is shown with the page's present name, logo and
 * country, so the `companyName` typed beside it gives way to the page's. An entry without one,
 * such as Bottega Lina, keeps its own name and country.
 */
const TERRA_CERAMICS = 1;
const NIGHTOWL_AUDIO = 2;
const NORTHLIGHT_STUDIO = 6;
/**
 * The two schools take their numbers from the same range as the companies, since `schoolId` is
 * looked up through `getCompany` as well. A new school therefore must not reuse a company's
 * number.
 */
const ACCADEMIA_AURORA = 7;
const HARBOUR_INSTITUTE = 8;

/** Ava's entries are in every status that a review can give them. */
export const SEEDED_PROFILES = (): { [Name in Username]?: Seed } => ({
  ava: {
    headline: 'Design lead at Northlight Studio',
    about:
      'I turn half-finished thoughts into things that people can hold, read or tap. Twelve years of brands, packaging and the odd cookbook.',
    industry: 'Design',
    locationText: 'Milan, Italy',
    openToWork: true,
    openToWorkRoles: 'Art director, product designer',
    skills: ['Illustration', 'Typography', 'Figma', 'Packaging', 'Art direction'],
    cvFile: { name: 'ava-moretti-cv.pdf', size: 384_512 },
    experiences: [
      {
        companyId: NORTHLIGHT_STUDIO,
        companyName: 'Northlight Studio',
        title: 'Design lead',
        employmentType: 'full_time',
        current: true,
        startDate: '2021-03',
        locationText: 'Milan',
        description: 'Leads a team of four, from the first sketch to the last proof.',
        verifyStatus: 'verified',
      },
      {
        companyId: TERRA_CERAMICS,
        companyName: 'Terra Ceramics',
        title: 'Pattern designer',
        employmentType: 'freelance',
        current: false,
        startDate: '2018-09',
        endDate: '2021-02',
        locationText: 'Faenza',
        verifyStatus: 'proof_requested',
        proofReason: 'Two members name the same role for these years.',
        proofDeadline: fromNow({ days: 14 }),
      },
      {
        companyName: 'Bottega Lina',
        companyCountry: 'IT',
        title: 'Assistant printer',
        employmentType: 'apprenticeship',
        current: false,
        startDate: '2016-01',
        endDate: '2018-06',
        verifyStatus: 'under_review',
        proofUploaded: true,
      },
      {
        companyName: 'Carta & Figli',
        companyCountry: 'IT',
        title: 'Shop assistant',
        employmentType: 'part_time',
        current: false,
        startDate: '2014-05',
        endDate: '2015-12',
        verifyStatus: 'banned',
        verifyNote: 'The letter names another person.',
        proofUploaded: true,
      },
    ],
    education: [
      {
        schoolId: ACCADEMIA_AURORA,
        schoolName: 'Accademia Aurora',
        degree: 'Diploma',
        field: 'Graphic design',
        startYear: 2011,
        endYear: 2014,
        verifyStatus: 'declared',
      },
    ],
  },
  sofia: {
    headline: 'Founder of Terra Ceramics',
    about: 'Clay by day, invoices by night.',
    industry: 'Homeware',
    locationText: 'Faenza, Italy',
    skills: ['Wheel throwing', 'Glazing', 'Retail'],
    experiences: [
      {
        companyId: TERRA_CERAMICS,
        companyName: 'Terra Ceramics',
        title: 'Founder',
        employmentType: 'self_employed',
        current: true,
        startDate: '2012-04',
        verifyStatus: 'verified',
      },
    ],
  },
  maya: {
    headline: 'Travel illustrator',
    industry: 'Illustration',
    locationText: 'London, United Kingdom',
    openToWork: true,
    openToWorkRoles: 'Book and magazine commissions',
    skills: ['Illustration', 'Watercolour', 'Storytelling'],
    experiences: [
      { companyName: 'Okafor Drawings', title: 'Illustrator', current: true, verifyStatus: 'declared' },
    ],
  },
  noah: {
    headline: 'Administrator at Corvanta',
    industry: 'Technology',
    locationText: 'Hamburg, Germany',
    skills: ['Operations', 'Incident response'],
    education: [
      {
        schoolId: HARBOUR_INSTITUTE,
        schoolName: 'Harbour Institute of Technology',
        degree: 'MSc',
        field: 'Computer science',
        startYear: 2006,
        endYear: 2011,
        verifyStatus: 'verified',
      },
    ],
  },
  kenji: {
    headline: 'Sales lead at Nightowl Audio',
    industry: 'Electronics',
    locationText: 'Osaka, Japan',
    skills: ['Acoustics', 'Negotiation'],
    experiences: [
      {
        companyId: NIGHTOWL_AUDIO,
        companyName: 'Nightowl Audio',
        title: 'Sales lead',
        employmentType: 'full_time',
        current: true,
        startDate: '2017-10',
        verifyStatus: 'verified',
      },
    ],
  },
  amara: { headline: 'Pastry chef', industry: 'Food and drink', locationText: 'Lyon, France' },
  diego: {
    headline: 'Photographer of boats, boards and people on them',
    industry: 'Photography',
    locationText: 'Valencia, Spain',
    openToWork: true,
    skills: ['Photography', 'Retouching'],
    cvFile: { name: 'navarro_cv.pdf', size: 2_621_440 },
  },
  priya: {
    headline: 'Software engineer',
    industry: 'Technology',
    locationText: 'Pune, India',
    skills: ['TypeScript', 'Databases', 'Houseplants'],
  },
  marco: { headline: 'Pizzaiolo, third generation', industry: 'Food and drink' },
});

/** Who has looked at Ava's profile, newest first. */
export const SEEDED_VIEWS = (): [Username, string][] => [
  ['priya', ago({ hours: 2 })],
  ['noah', ago({ days: 1 })],
  ['diego', ago({ days: 3 })],
  ['kenji', ago({ days: 9 })],
  ['liam', ago({ days: 20 })],
];
