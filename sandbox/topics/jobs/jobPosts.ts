/*
 * Builds and holds the job posts: a few written by hand, then a run of generated ones that fill up
 * the list. Both start as short rows, and one mapping adds the defaults and takes the id from the
 * row's position. Readers go through `jobPosts()`, which closes overdue posts before it hands out
 * the list, so a post's status is brought up to date by reading and not by a timer.
 */
import type { JobForm } from '@/jobs/client/CorvInJob';

import { cycle, scatter } from '../../kit/seeding.ts';
import { createIds, createState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import type { Wire } from '../../kit/Wire.ts';
import { idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';

/** A job post as its editor sent it. */
export interface JobPost extends Wire<JobForm> {
  id: number;
  postedById: number;
  /**
   * Lifts the post above the others in the public list. A post made through the routes starts
   * without it.
   */
  sponsored: boolean;
}

/**
 * The last part overrides the defaults in `toPost`, such as full time, on site and open.
 */
type Row = [by: Username, companyId: number, title: string, description: string, more: Partial<JobPost>];

const TERRA_CERAMICS = 1;
const NIGHTOWL_AUDIO = 2;
const SUMMIT_SUPPLY = 3;
const DAILY_ROAST = 4;
/** Ava manages its page. */
const NORTHLIGHT_STUDIO = 6;

/**
 * With one argument the maximum is `undefined`, and that replaces the default `null` because the
 * key is still there. `jobFor` treats the two alike.
 */
const yearly = (salaryMin: number, salaryMax?: number) => ({ salaryMin, salaryMax, salaryCurrency: 'EUR' });

/** What the inbox and the tests count on. The ids are counted from 1. */
const KNOWN: Row[] = [
  [
    'kenji',
    NIGHTOWL_AUDIO,
    'Product designer',
    'You draw the next pair of headphones from the first sketch to the box it ships in, with two engineers and a very patient cat.',
    {
      locationText: 'Milan',
      workMode: 'hybrid',
      ...yearly(38_000, 46_000),
      skills: ['Figma', 'Prototyping', 'Industrial design'],
    },
  ],
  [
    'ava',
    NORTHLIGHT_STUDIO,
    'Packaging illustrator',
    'Twelve coffees, twelve bags. Each should look like the place that it comes from.',
    {
      employmentType: 'contract',
      workMode: 'remote',
      ...yearly(3200),
      skills: ['Illustration', 'Print'],
    },
  ],
  [
    'ava',
    NORTHLIGHT_STUDIO,
    'Studio photographer',
    'Two mornings a month of steam, paper and hands.',
    { employmentType: 'parttime', status: 'draft', skills: ['Photography'] },
  ],
  [
    'ava',
    NORTHLIGHT_STUDIO,
    'Design intern',
    'Six months, real clients, and no coffee to fetch.',
    { employmentType: 'internship', level: 'junior', locationText: 'Milan', status: 'closed' },
  ],
  [
    'noah',
    NORTHLIGHT_STUDIO,
    'Brand strategist',
    'You ask the questions that make a client go quiet, and then help them answer.',
    { level: 'senior', locationText: 'Milan', ...yearly(42_000, 52_000), skills: ['Research', 'Writing'] },
  ],
  [
    'sofia',
    TERRA_CERAMICS,
    'Studio potter',
    'Throw, trim and glaze with us, in a bright studio by the river.',
    { locationText: 'Florence', ...yearly(27_000, 32_000), skills: ['Wheel throwing', 'Glazing'] },
  ],
  [
    'liam',
    SUMMIT_SUPPLY,
    'Trail tester',
    'Walk a lot. Write down what breaks.',
    { employmentType: 'internship', level: 'junior', locationText: 'Bergamo', skills: ['Hiking'] },
  ],
];

const ROLES: [title: string, description: string, skills: string[]][] = [
  [
    'Customer support lead',
    'You answer first, and kindly, in two languages or more.',
    ['Writing', 'Italian'],
  ],
  [
    'Front-end engineer',
    'Small shop, fast pages, and nobody who asks for a carousel.',
    ['TypeScript', 'React'],
  ],
  ['Warehouse planner', 'Everything has its shelf, and you know which.', ['Logistics', 'Excel']],
  ['Content writer', 'Product texts that people read to the end.', ['Copywriting', 'SEO']],
  ['Accountant', 'The books are tidy. Keep them that way.', ['Bookkeeping', 'VAT']],
  [
    'Shop manager',
    'You open the door in the morning and remember what people bought.',
    ['Retail', 'Teamwork'],
  ],
  [
    'Data analyst',
    'You tell us what we sell, to whom, and what we only believe we sell.',
    ['SQL', 'Statistics'],
  ],
  ['Workshop assistant', 'Clean hands are not part of the job.', ['Crafts']],
  ['Sourcing manager', 'You know who makes the best, and at what price.', ['Negotiation', 'English']],
];
const CITIES = ['Milan', 'Turin', 'Bologna', 'Berlin', 'Lyon', 'Valencia', 'London'];
const POSTERS: Username[] = ['sofia', 'kenji', 'liam', 'marco'];
/**
 * Runs parallel to `POSTERS`: both have four items and are read with the same place, so each
 * poster stays with one company. Keep the two lists in the same order and of the same length.
 */
const COMPANIES = [TERRA_CERAMICS, NIGHTOWL_AUDIO, SUMMIT_SUPPLY, DAILY_ROAST];
/**
 * Together with the seven known posts this makes 52, enough for the public list to run over
 * several pages.
 */
const ROLE_COUNT = 45;

/**
 * Everything is derived from the place in the run. The texts given to `scatter` differ by purpose
 * and place, which keeps the salary and the level apart.
 */
function seededRole(place: number): Row {
  const [title, description, skills] = cycle(ROLES, place);
  // A draw of 30 gives a range from 30,000 to 36,000. It is only used where the place is not a
  // multiple of 3; for 0, 3, 6 and so on the spread of `false` adds nothing, and the salary stays
  // `null`.
  const min = scatter(`salary ${place}`, 24, 44) * 1000;
  return [
    cycle(POSTERS, place),
    cycle(COMPANIES, place),
    title,
    description,
    {
      locationText: cycle(CITIES, place),
      employmentType: cycle(['fulltime', 'fulltime', 'parttime', 'contract'] as const, place),
      workMode: cycle(['onsite', 'hybrid', 'remote'] as const, place),
      level: cycle(['junior', 'mid', 'senior'] as const, scatter(`level ${place}`, 0, 2)),
      ...(place % 3 > 0 && yearly(min, min + 6000)),
      skills,
    },
  ];
}

/**
 * The id is the position plus one: the known posts get 1 to 7, the generated ones 8 to 52. `more`
 * comes last so that a row can override any default.
 */
const toPost = ([by, companyId, title, description, more]: Row, place: number): JobPost => ({
  id: place + 1,
  postedById: idOf(by),
  companyId,
  title,
  description,
  employmentType: 'fulltime',
  workMode: 'onsite',
  level: 'mid',
  skills: [],
  salaryMin: null,
  salaryMax: null,
  salaryCurrency: null,
  deadline: null,
  status: 'open',
  sponsored: false,
  ...more,
});

/**
 * The known rows must come first. Their ids then stay the same whatever `ROLE_COUNT` is.
 */
const SEEDED = [...KNOWN, ...Array.from({ length: ROLE_COUNT }, (_, place) => seededRole(place))];

/**
 * The mapping makes new post objects, so a status that changes later does not reach the rows.
 */
const stored = createState(() => SEEDED.map(toPost));

/**
 * Compares two dates as text, which works because year, month and day stand in that order at full
 * width. A deadline of today is not past yet; it is tomorrow. No deadline is never past.
 */
export const isPastDeadline = ({ deadline }: Pick<JobPost, 'deadline'>) =>
  Boolean(deadline) && String(deadline) < now().slice(0, 10);

/** Oldest first. A post takes no more applications after its last day. */
export function jobPosts() {
  // Writes to the stored post, so the closing lasts. A draft is left alone, even with an old
  // deadline.
  for (const post of stored()) if (post.status === 'open' && isPastDeadline(post)) post.status = 'closed';
  // Hands out the stored array itself. A new post is added by pushing to it, which also keeps the
  // oldest first.
  return stored();
}
/**
 * Counts on from 53, after the 52 seeded posts.
 */
export const nextJobId = createIds(SEEDED.length + 1);
