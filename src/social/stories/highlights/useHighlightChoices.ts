/*
 * Loads the member's highlights for one story, adds the story to one or takes it out, and creates
 * new ones. Toggling and creating share one submit, which notes its subject, so that `running` can
 * tell which highlight is being changed. Each change waits for its request before it touches the
 * list and is announced.
 */
import { useState } from 'react';

import { useMake } from '@/core/sending/useMake';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';

import type { Highlight } from './Highlight';
import { announceChange, showHighlightError } from './highlightChanges';
import {
  addStoryToHighlight,
  fetchMyHighlights,
  newHighlights,
  removeStoryFromHighlight,
} from './highlightsApi';

/**
 * A symbol never equals a highlight's string id, so creation can't be mistaken for a toggle.
 */
const NEW = Symbol('the highlight being created');

/** The member's highlights for one story. One change runs at a time. */
export function useHighlightChoices(storyId: string) {
  const list = useLoad([storyId], () => fetchMyHighlights(storyId));
  const what = ['highlights of', storyId];
  const [name, setName] = useTyped(what, '', 'name');
  const make = useMake(newHighlights, what, ({ title }) => [title]);
  const [subject, setSubject] = useState<string | typeof NEW>();
  const change = useSubmit(
    (next: string | typeof NEW, work: () => Promise<void>) => {
      setSubject(next);
      return work();
    },
    { what, onError: showHighlightError },
  );

  const toggle = ({ id, title, contains, storyCount }: Highlight) =>
    change.submit(id, async () => {
      // Awaited first: if the request throws, the list keeps its old values and nothing is
      // announced.
      await (contains ? removeStoryFromHighlight : addStoryToHighlight)(id, storyId);
      // With a count of 5, removing gives `false` and 4, adding gives `true` and 6.
      const changed = { contains: !contains, storyCount: storyCount + (contains ? -1 : 1) };
      list.update((all) => all.map((other) => (other.id === id ? { ...other, ...changed } : other)));
      announceChange(contains ? 'hlRemoved' : 'hlAdded', title);
    });

  const create = (title: string, onCreated: () => void) =>
    change.submit(NEW, async () => {
      const created = await make({ title, storyId }, list.data);
      // Patching needs both the new id and a loaded list.
      if (created && list.data)
        list.update((all) => [{ id: created.id, title, stories: [], storyCount: 1, contains: true }, ...all]);
      else await list.reload();
      onCreated();
      announceChange('hlAdded', title);
    });

  // `subject` is never cleared, so it counts only while busy.
  const running = change.busy ? subject : undefined;
  return { list, running, change, isCreating: running === NEW, name, setName, toggle, create };
}
