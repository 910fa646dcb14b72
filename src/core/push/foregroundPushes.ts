import { createEmitter } from '@/lib/createEmitter';

import type { PushPayload } from './PushPayload';

const pushes = createEmitter<PushPayload>();

/** Every push, except calls, that arrives while the app is open. Lets a screen refresh what it shows. */
export const onForegroundPush = pushes.subscribe;
export const emitForegroundPush = pushes.emit;

const missed = createEmitter<PushPayload>();

/** Every push that arrived or was tapped while the app was behind others. What is open then may be older. */
export const onMissedPush = missed.subscribe;
export const emitMissedPush = missed.emit;
