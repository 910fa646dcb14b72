import { type Permission, permissions, type PermissionStatus } from './permissions';

/**
 * Asks only when the member has neither allowed it nor refused it for good. Whoever has allowed the rough position for
 * something else is asked for the precise one.
 */
export async function ensurePermission(permission: Permission): Promise<PermissionStatus> {
  const status = await permissions.check(permission);
  const mayBecomePrecise = permission === 'location' && status === 'limited';
  return status === 'denied' || mayBecomePrecise ? permissions.request(permission) : status;
}
