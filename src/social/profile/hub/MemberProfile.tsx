/*
 * Draws another member's profile around one record from useMemberProfile, which also supplies the
 * failure, the retry and the setter for blocking. The back button stays outside the changing
 * content, so it is there while loading and after a failure too. The unblock box and the safety
 * sheet both report through setBlocked, which updates the store and reloads.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import type { Id } from '@/lib/sameId';
import { goBack } from '@/navigation/navigate';
import { CoverButton } from '@/social/profile/card/CoverButton';
import { SafetySheet } from '@/social/safety/SafetySheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { brand } from '@/ui/theme/brand';

import { BlockedBox } from './BlockedBox';
import { ProfileContent } from './ProfileContent';
import { useMemberProfile } from './useMemberProfile';

export function MemberProfile({ userId }: { userId: Id }) {
  const strings = useStrings();
  const { top } = useSafeAreaInsets();
  const { user, failed, error, reload, setBlocked } = useMemberProfile(userId);
  const safety = useSheet();

  // The order matters: failed comes first because user may still be an older copy kept by the
  // hook, and the blocked check must precede the content, or a blocked member's posts would be
  // drawn.
  function content() {
    if (failed) return <ErrorState error={error} onRetry={reload} />;
    if (!user) return <LoadingState />;
    if (user.blockedByMe) return <BlockedBox user={user} onUnblocked={() => setBlocked(false)} />;
    return <ProfileContent user={user} isOwn={false} />;
  }

  return (
    <View style={brand.screen}>
      {content()}
      <View style={[styles.bar, { top: top + 8 }]}>
        <CoverButton icon="chevron-left" label={strings.back} onPress={goBack} />
        {user && <CoverButton icon="more-horizontal" label={strings.more} onPress={safety.open} />}
      </View>
      <SafetySheet
        target={
          user && safety.visible
            ? { kind: 'user', id: user.id, username: user.username ?? '', blockedByMe: user.blockedByMe }
            : undefined
        }
        onClose={safety.close}
        onBlockChange={setBlocked}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    start: 14,
    end: 14,
    flexDirection: 'row',
    justifyContent: 'space-between',
    pointerEvents: 'box-none',
  },
});
