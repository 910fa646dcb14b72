import { useState } from 'react';

import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';

import type { Highlight } from './Highlight';
import { announceChange, showHighlightError } from './highlightChanges';
import {
  addStoryToHighlight,
  fetchMyHighlights,
  newHighlights,
  removeStoryFromHighlight,
} from './highlightsApi';

const NEW = Symbol('the highlight being created');

/** The member's highlights for one story. One change runs at a time. */
export function useHighlightChoices(storyId: string) {
  const list = useLoad([storyId], () => fetchMyHighlights(storyId));
  const [make] = useState(newHighlights.begin);
  const [subject, setSubject] = useState<string | typeof NEW>();
  const change = useSubmit((next: string | typeof NEW, work: () => Promise<void>) => {
    setSubject(next);
    return work();
  }, showHighlightError);

  const toggle = ({ id, title, contains, storyCount }: Highlight) =>
    change.submit(id, async () => {
      await (contains ? removeStoryFromHighlight : addStoryToHighlight)(id, storyId);
      const changed = { contains: !contains, storyCount: storyCount + (contains ? -1 : 1) };
      list.update((all) => all.map((other) => (other.id === id ? { ...other, ...changed } : other)));
      announceChange(contains ? 'hlRemoved' : 'hlAdded', title);
    });

  const create = (title: string, onCreated: () => void) =>
    change.submit(NEW, async () => {
      const created = await make({ title, storyId }, list.data);
      if (created && list.data)
        list.update((all) => [{ id: created.id, title, stories: [], storyCount: 1, contains: true }, ...all]);
      else await list.reload();
      onCreated();
      announceChange('hlAdded', title);
    });

  const running = change.busy ? subject : undefined;
  return { list, running, isBusy: change.busy, isCreating: running === NEW, toggle, create };
}
