import { createEmitter } from './createEmitter';

/** Fires when the answer comes to what was sent from a form that the member has left: they may look at what it changed. */
export const lateAnswers = createEmitter();

/** Fires with the reason when sending has failed, wherever the member is. */
export const failedSendings = createEmitter<unknown>();
