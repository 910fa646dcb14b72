// The field shows "@name" while its value holds "@[name](id)". Positions here count in the shown text.
import { splitMarkup, type Trigger } from '@/ui/text/splitMarkup';

export interface Range {
  start: number;
  end: number;
}

/** The word being typed after a trigger. Its range includes the trigger. */
export interface Query extends Range {
  trigger: Trigger;
  keyword: string;
}

const OPEN_WORD = /(?:^|\s)([@#])([^\s@#]*)$/;

function placeRuns(markup: string) {
  let end = 0;
  return splitMarkup(markup).map((run) => {
    const start = end;
    end += run.text.length;
    return { ...run, start, end };
  });
}

export function shownText(markup: string): string {
  return splitMarkup(markup)
    .map((run) => run.text)
    .join('');
}

/** The markup of a stretch of the shown text. A tag that is cut becomes plain text. */
function sliceMarkup(markup: string, from: number, to = Infinity): string {
  return placeRuns(markup)
    .map(({ source, text, start, end }) =>
      from <= start && end <= to ? source : text.slice(Math.max(from - start, 0), Math.max(to - start, 0)),
    )
    .join('');
}

export function replaceRange(markup: string, { start, end }: Range, inserted: string): string {
  return sliceMarkup(markup, 0, start) + inserted + sliceMarkup(markup, end);
}

/**
 * Carries a change of the shown text over to the markup. The field reports only the new text, so
 * the change is found by comparing; the selection before it settles which of two like letters is new.
 */
export function applyEdit(
  markup: string,
  edited: string,
  selection: Range,
): { markup: string; caret: number } {
  const shown = shownText(markup);
  const shorter = Math.min(shown.length, edited.length);
  const countEqual = (limit: number, isEqual: (count: number) => boolean) => {
    let count = 0;
    while (count < limit && isEqual(count)) count += 1;
    return count;
  };
  const sameFromStart = (count: number) => shown[count] === edited[count];
  const sameFromEnd = (count: number) => shown.at(-1 - count) === edited.at(-1 - count);

  const afterSelection = countEqual(Math.min(shorter, shown.length - selection.end), sameFromEnd);
  const head = countEqual(shorter - afterSelection, sameFromStart);
  const tail = countEqual(shorter - head, sameFromEnd);
  const caret = edited.length - tail;
  return {
    markup: replaceRange(markup, { start: head, end: shown.length - tail }, edited.slice(head, caret)),
    caret,
  };
}

export function queryAt(markup: string, caret: number): Query | undefined {
  const run = placeRuns(markup).find(({ start, end }) => start < caret && caret <= end);
  if (!run || run.tag) return undefined;
  const [, trigger, keyword = ''] = OPEN_WORD.exec(run.text.slice(0, caret - run.start)) ?? [];
  if (trigger !== '@' && trigger !== '#') return undefined;
  return { trigger, keyword, start: caret - keyword.length - 1, end: caret };
}
