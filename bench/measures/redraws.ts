/*
 * Turns each listed Jest file into one benchmark row by running it as a child process. The counts
 * come from the lines beginning with BENCH on its standard error.
 */
import { execFile } from 'node:child_process';

import type { Row } from '../Row.ts';

/** A production build cannot count its redraws, so these Jest files do. */
const COUNTS = [
  {
    measure: 'Redraws for a like in the feed',
    target: '1 card',
    file: 'src/social/feed/list/FeedList.test.tsx',
  },
  {
    measure: 'Redraws for a keystroke; an incoming message',
    target: '0; ≤ 2 bubbles',
    file: 'src/chat/room/redraws.test.tsx',
  },
];

export const measureRedraws = (): Promise<Row[]> =>
  Promise.all(
    COUNTS.map(
      ({ measure, target, file }) =>
        new Promise<Row>((resolve) => {
          // A failing run only sets `error`, so the promise still resolves and the other rows
          // survive. Lines `BENCH 3` and `BENCH 1` become `3, 1`.
          execFile('jest', [file], { env: { ...process.env, BENCH: '1' } }, (error, _output, report) => {
            const counts = Array.from(report.matchAll(/^BENCH (.+)$/gm), ([, count]) => count);
            resolve({ measure, result: counts.join(', ') || `see ${file}`, target, reached: !error });
          });
        }),
    ),
  );
