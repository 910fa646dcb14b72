/*
 * Keeps the applications to all jobs in one shared list, seeded from short rows. A row names the
 * job, the applicant and the status; whatever else it needs overrides the defaults when the list
 * is built.
 */
import type { ApplicationStatus } from '@/jobs/client/CorvInJob';

import { createIds, createState } from '../../kit/state.ts';
import { idOf } from '../../world/members.ts';
import type { Username } from '../../world/people.ts';
import type { StoredProfile } from './profiles.ts';

export interface StoredApplication {
  id: number;
  jobId: number;
  memberId: number;
  status: ApplicationStatus;
  message?: string;
  /** The managers' own. */
  notes?: string;
  featured: boolean;
  /** The CV as it was when it was sent. */
  cvFile: StoredProfile['cvFile'];
  /** Until a manager has opened the board. */
  isNew: boolean;
}

/**
 * The last part is spread over the defaults, so a row only spells out what differs from them.
 */
type Row = [jobId: number, by: Username, ApplicationStatus, more?: Partial<StoredApplication>];

/**
 * These are job ids, which come from the order of the seeded posts: 2 is the second row there, the
 * packaging illustrator. Moving rows in that list would hand these applications to other jobs.
 */
const DESIGNER = 1;
const ILLUSTRATOR = 2;
const STRATEGIST = 5;

/**
 * The order gives the ids, from 1 for ava's application to 6 for priya's.
 */
const ROWS: Row[] = [
  [DESIGNER, 'ava', 'shortlisted', { message: 'I have drawn headphones since I was nine.' }],
  [
    ILLUSTRATOR,
    'diego',
    'submitted',
    {
      message: 'I surf where half of these beans are shipped from, and I can draw the waves.',
      cvFile: { name: 'navarro_cv.pdf', size: 2_621_440 },
      isNew: true,
    },
  ],
  [
    ILLUSTRATOR,
    'maya',
    'shortlisted',
    {
      message: '41 countries, one sketchbook. Nine of them grow coffee.',
      notes: 'Ask for the Ethiopian series.',
      featured: true,
      cvFile: { name: 'Maya-Okafor-CV.pdf', size: 1_840_000 },
    },
  ],
  [ILLUSTRATOR, 'chloe', 'viewed', { message: 'I sell books by their covers, so I know what works.' }],
  [ILLUSTRATOR, 'jonas', 'rejected'],
  [STRATEGIST, 'priya', 'submitted', { isNew: true }],
];

/** Oldest first. */
export const jobApplications = createState(() =>
  ROWS.map(([jobId, by, status, more], place): StoredApplication => ({
    id: place + 1,
    jobId,
    memberId: idOf(by),
    status,
    featured: false,
    cvFile: null,
    isNew: false,
    ...more,
  })),
);
/**
 * The six rows take the ids 1 to 6, so new applications count on from 7.
 */
export const nextApplicationId = createIds(ROWS.length + 1);
