/*
 * Connects the code that changes highlights with the views that show them, and holds the messages
 * that go with a change. One emitter serves the whole app: the change is sent first and announced
 * afterwards, and then the mounted listeners run.
 */
import { useEffect, useEffectEvent } from 'react';

import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { createEmitter } from '@/lib/createEmitter';
import { confirmAlert } from '@/platform/confirmAlert';
import { toast } from '@/ui/toast';

import type { Highlight } from './Highlight';
import { deleteHighlight } from './highlightsApi';
import { highlightStrings } from './highlightStrings';

const { subscribe: onHighlightsChanged, emit } = createEmitter();

export const notifyHighlightsChanged = () => emit();

export function useOnHighlightsChanged(listener: () => unknown) {
  // The effect subscribes once per mount. The effect event lets that one subscription call the
  // listener of the latest render.
  const onChange = useEffectEvent(listener);
  useEffect(() => onHighlightsChanged(() => void onChange()), []);
}

export const showHighlightError = () => toast.show(getPack(highlightStrings).hlError);

/** Tells the open highlight views and the member that a story went in or out. */
export function announceChange(change: 'hlAdded' | 'hlRemoved', name: string) {
  notifyHighlightsChanged();
  toast.show(fill(getPack(highlightStrings)[change], { name }));
}

/** Asks first, and answers whether the highlight was deleted. A failed call rejects. */
export async function confirmDeletion({ id, title }: Highlight): Promise<boolean> {
  const strings = getPack(highlightStrings);
  const isSure = await confirmAlert({
    title: strings.hlDelete,
    message: fill(strings.hlDeleteConfirm, { name: title }),
    confirmText: strings.hlDeleteYes,
    cancelText: strings.hlCancel,
    destructive: true,
  });
  if (!isSure) return false;
  // Listeners load the list again, so the notice has to come after the deletion. A refusal or a
  // failed call sends none.
  await deleteHighlight(id);
  notifyHighlightsChanged();
  return true;
}
