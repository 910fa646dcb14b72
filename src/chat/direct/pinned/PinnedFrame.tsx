/*
 * Supplies the shared frame of the pinned screens and what they show when nothing is pinned.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { directStrings } from '@/chat/direct/directStrings';
import { PIN_ICON } from '@/chat/inbox/rooms/PIN_ICON';
import { usePack } from '@/i18n/usePack';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

/** Without a title until it is known how many there are. */
export function PinnedFrame({ title, children }: { title?: string; children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  // The frame itself does not scroll, as the message lists placed in it do so themselves. The
  // bottom inset is added here to keep the last bubble clear of the screen's edge.
  return (
    <BrandScreen title={title} scroll={false} contentStyle={{ paddingBottom: bottom }}>
      {children}
    </BrandScreen>
  );
}

export function NothingPinned() {
  return <EmptyState icon={PIN_ICON} title={usePack(directStrings).no_pin_message} />;
}
