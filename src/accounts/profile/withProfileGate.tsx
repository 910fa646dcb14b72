/*
 * Puts a block in place of a screen while the member's profile is incomplete. The wrapper hands
 * the screen to the gate as an element, and the gate decides at each render whether to return it,
 * so the screen appears once the current user passes the check. Changes in the answers behind that
 * decision leave a breadcrumb.
 */
import { type ComponentType, type ReactNode, useEffect } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { isProfileComplete, usernameKind } from './isProfileComplete';
import { leaveProfileBreadcrumb } from './leaveProfileBreadcrumb';
import { ProfileGateBlock } from './ProfileGateBlock';

function ProfileGate({ name, children }: { name: string; children: ReactNode }) {
  const user = useCurrentUser();
  const complete = isProfileComplete(user);
  const hasFullName = Boolean(user?.fullName);
  const hasFirstLast = Boolean(user?.firstName && user.lastName);
  const hasAvatarFileKey = Boolean(user?.avatarFileKey);
  const kind = usernameKind(user);

  // The dependencies are answers, not the user object: replacing one avatar key with another
  // leaves no new breadcrumb.
  useEffect(() => {
    leaveProfileBreadcrumb(`withProfileGate evaluated: ${name}`, {
      complete,
      hasFullName,
      hasFirstLast,
      hasAvatarFileKey,
      usernameKind: kind,
    });
  }, [name, complete, hasFullName, hasFirstLast, hasAvatarFileKey, kind]);

  // Until this returns the children, the screen is not mounted and its effects do not run.
  if (complete) return children;
  return (
    <View style={styles.page}>
      <ProfileGateBlock />
    </View>
  );
}

/** Shows the screen only to a member whose profile is complete. */
export function withProfileGate<Props extends object>(Screen: ComponentType<Props>) {
  const name = Screen.displayName || Screen.name || 'Component';
  const Gated = (props: Props) => (
    <ProfileGate name={name}>
      <Screen {...props} />
    </ProfileGate>
  );
  Gated.displayName = `withProfileGate(${name})`;
  return Gated;
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: P.bg },
});
