/*
 * Counts access to only some items as allowed.
 */
import type { PermissionStatus } from './permissions';

export const isAllowed = (status: PermissionStatus) => status === 'granted' || status === 'limited';
