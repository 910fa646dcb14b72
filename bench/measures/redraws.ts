import { spawnSync } from 'node:child_process';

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

export async function measureRedraws(): Promise<Row[]> {
  return COUNTS.map(({ measure, target, file }) => {
    const reached = spawnSync('jest', [file]).status === 0;
    return { measure, result: reached ? 'within the target' : `see ${file}`, target, reached };
  });
}
