import { readId, readList } from '@/lib/read';
import { addToList, removeFromList } from '@/platform/documents/ListChange';

export const holdsId = (list: unknown, id: string) => readList(list, readId).includes(id);

/** Also takes out an id that was stored as a number. */
export const removeId = (id: string) => removeFromList(id, ...(/^\d+$/.test(id) ? [Number(id)] : []));

export const toggleId = (list: unknown, id: string) => (holdsId(list, id) ? removeId(id) : addToList(id));
