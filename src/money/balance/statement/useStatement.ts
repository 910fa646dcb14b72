/*
 * Holds the member's statement choices, previews what they select and generates the file. The
 * preview works on loaded activity, which is loaded again on return to the page. Generating
 * fetches the activity anew, stores it for the preview, filters it with the same period and
 * direction, and then shares a file or explains in a toast why there is none.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { Banking } from '@/money/balance/client/Banking';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import { holderOf } from '@/money/balance/holderOf';
import { useIsWatched } from '@/navigation/useIsWatched';
import { watchScreen } from '@/navigation/watchScreen';
import { toast } from '@/ui/toast';

import { generateAndShareStatement } from './generateAndShareStatement';
import {
  captionFor,
  periodSummary,
  resolvePeriod,
  selectMoves,
  type DirectionChoice,
  type PeriodChoice,
} from './period';
import type { StatementFormat } from './StatementRequest';
import { statementStrings } from './statementStrings';
import { statementTable } from './statementTable';

interface Choices extends PeriodChoice {
  format: StatementFormat;
  direction: DirectionChoice;
  /** When the member last chose: "this month" is that moment's. */
  now: Date;
}

function firstChoices(): Choices {
  const now = new Date();
  return {
    period: 'month',
    format: 'pdf',
    direction: 'all',
    from: dayjs(now).startOf('month').toDate(),
    to: now,
    now,
  };
}

export function useStatement() {
  const s = usePack(statementStrings);
  const holder = holderOf(useCurrentUser());
  const [choices, setChoices] = useState(firstChoices);
  const activity = useLoad(['statement-activity'], () => Banking.activity());
  useOnReturn(useIsWatched(), activity.reload);
  const [newest, setNewest] = useState<WalletActivityRow[]>();

  // Moves fetched by generating stand in while the page's own load has no data, as after a
  // failure.
  const moves = activity.data ?? newest;
  const period = resolvePeriod(choices, choices.now, s);
  const selectFrom = (all: WalletActivityRow[]) => selectMoves(all, period, choices.direction);

  const generation = useSubmit(
    async () => {
      // The watch must start before the fetch, so that leaving the page during the wait is
      // noticed.
      const isStillHere = watchScreen();
      // A statement holds what has moved until its own time. What the page shows may have stood there for a while.
      const all = await Banking.activity();
      activity.update(() => all);
      setNewest(all);
      // The fresh moves are already stored by now, so only the toast and the sharing are skipped.
      if (!isStillHere()) return false;
      const selected = selectFrom(all);
      // The caption is judged on the whole list; the filtered one could be short and hide that
      // older moves are missing.
      const caption = captionFor(period, all, s);
      if (selected.length === 0)
        toast.show(caption === period.caption ? s.nothingInPeriod : periodSummary(caption, 0, s));
      else
        await generateAndShareStatement({
          ...statementTable(selected, caption),
          holder,
          format: choices.format,
        });
      return undefined;
    },
    () => toast.show(s.failed),
  );

  return {
    choices,
    // Any choice renews `now`. On a page left open from January 31 to February 1, changing just
    // the format also turns "this month" into February.
    choose: (change: Partial<Choices>) => setChoices((held) => ({ ...held, ...change, now: new Date() })),
    loading: activity.status === 'loading',
    summary: moves
      ? periodSummary(captionFor(period, moves, s), selectFrom(moves).length, s)
      : period.caption,
    generation,
  };
}
