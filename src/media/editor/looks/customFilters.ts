/*
 * Keeps the looks a user has saved as one stored list, capped at twelve. Saving and deleting each
 * pass a function from the old list to the new one into the storage's update, so neither works
 * from a list it read earlier.
 */
import { storedRecord } from '@/core/storage/storedRecord';
import { readList, readRecord, readText } from '@/lib/read';

import { type FilterParams, readFilterParams } from './FilterParams';

const MAX_CUSTOM_LOOKS = 12;

export interface CustomLook {
  id: string;
  label: string;
  params: FilterParams;
}

/**
 * An entry without an id gives undefined, while one without a label is kept with an empty label.
 */
function readCustomLook(value: unknown): CustomLook | undefined {
  const raw = readRecord(value);
  const id = readText(raw.id);
  return id ? { id, label: readText(raw.label) ?? '', params: readFilterParams(raw.params) } : undefined;
}

const stored = storedRecord('@cvrq_custom_filters_v1', (json) => readList(json, readCustomLook));

/** Newest first. */
export const loadCustomFilters = (): Promise<CustomLook[]> => stored.readOr([]);

function changeCustomFilters(change: (looks?: CustomLook[]) => CustomLook[]) {
  // When the storage fails the change is lost, but the editor still shows it as made.
  return stored.update(change).catch(async () => change(await loadCustomFilters()));
}

/**
 * The new look goes in front before the cut, so a thirteenth pushes out the oldest.
 */
export const saveCustomFilter = (params: FilterParams) =>
  changeCustomFilters((looks = []) =>
    [{ id: `custom-${Date.now()}`, label: `#${looks.length + 1}`, params }, ...looks].slice(
      0,
      MAX_CUSTOM_LOOKS,
    ),
  );

export const deleteCustomFilter = (id: string) =>
  changeCustomFilters((looks = []) => looks.filter((look) => look.id !== id));
