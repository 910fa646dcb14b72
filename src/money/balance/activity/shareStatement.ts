/*
 * Builds a plain-text statement from the movements and hands it to the share sheet. The first line
 * is the heading with the holder's name, then come the column names and one line for each
 * movement. It reads its strings with getPack because it runs outside rendering, where hooks
 * cannot be used.
 */
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { captionFor } from '@/money/balance/statement/period';
import { statementStrings } from '@/money/balance/statement/statementStrings';
import { csvField, csvText } from '@/money/balance/statement/toCsv';
import { share } from '@/platform/share';

import { moveTitle } from './describeMove';
import { typeText } from './moveLabels';
import { moveStrings } from './moveStrings';

/**
 * The names must stay in the order of the fields joined below.
 */
const HEADER = 'Date,Type,Description,Direction,Amount,Currency';

/** Shares the movements as comma-separated text. */
export async function shareStatement(moves: readonly WalletActivityRow[], holder: string) {
  const s = getPack(moveStrings);
  const caption = captionFor({ startMs: 0, caption: holder }, moves, getPack(statementStrings));
  // Dates go out in UTC, so one near midnight can differ from the day heading on screen. An
  // invalid createdAt makes toISOString throw, and nothing is shared.
  const lines = moves.map((move) =>
    [
      csvField(new Date(move.createdAt).toISOString()),
      csvText(typeText(move, s)),
      csvText(moveTitle(move, s)),
      csvField(move.direction),
      csvField(move.amount),
      csvText(move.token),
    ].join(','),
  );
  const message = [fill(s.bkShareHeading, { caption }), HEADER, ...lines].join('\n');
  // A failure cannot be told from a sheet that the member closed.
  await share.text({ title: s.bkShareTitle, message }).catch(() => undefined);
}
