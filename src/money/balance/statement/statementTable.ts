/*
 * Builds the table that both file formats print, with texts in the app's language and one row for
 * each move in the order given.
 */
import { decimalsOf, money } from '@/core/format/money/money';
import { phoneDateTime } from '@/core/format/phoneDates';
import { getPack } from '@/i18n/usePack';
import { typeText } from '@/money/balance/activity/moveLabels';
import { moveStrings } from '@/money/balance/activity/moveStrings';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

import { statementStrings } from './statementStrings';

export function statementTable(moves: readonly WalletActivityRow[], periodLabel: string) {
  const s = getPack(statementStrings);
  return {
    title: s.documentTitle,
    periodLabel,
    fileBase: `Zwiventa-statement-${periodLabel}`,
    columns: [s.date, s.type, s.description, s.direction, s.amount, s.currency],
    rows: moves.map((move) => {
      const type = typeText(move, getPack(moveStrings));
      const amount = money(move.amount, decimalsOf(move.token));
      // The cells follow the order of `columns`. A move without a label repeats its type as the
      // description, and the direction doubles as the key of its translated word.
      return [phoneDateTime(move.createdAt), type, move.label ?? type, s[move.direction], amount, move.token];
    }),
  };
}
