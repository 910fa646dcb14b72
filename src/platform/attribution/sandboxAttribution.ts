/*
 * Reports the sandbox's `attribution` events to the listener as if a link had brought them.
 */
import type { Attribution } from '@/platform/attribution';
import { onSandboxEvent } from '@/platform/sandbox/onSandboxEvent';

export const sandboxAttribution: Attribution = {
  isAvailable: true,
  subscribe: (listener) => onSandboxEvent('attribution', listener),
};
