import { createStore } from '@/lib/createStore';

/**
 * How many applications and places to stay were sent. As a part of a load's key it drops what was loaded before: a form
 * that began with that would undo what was sent.
 */
export const sentForms = createStore(0);
