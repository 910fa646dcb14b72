import { type Permission, permissions, type PermissionStatus } from './permissions';

/** Asks only when the member has neither allowed it nor refused it for good. */
export async function ensurePermission(permission: Permission): Promise<PermissionStatus> {
  const status = await permissions.check(permission);
  return status === 'denied' ? permissions.request(permission) : status;
}
