import { createEmitter } from '@/lib/createEmitter';

const changes = createEmitter();

/** Tells the profiles that are open when the member has changed relations or services. Returns how to stop it. */
export const onExtrasChanged = changes.subscribe;

export const notifyExtrasChanged = () => changes.emit();
