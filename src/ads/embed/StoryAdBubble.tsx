/*
 * Draws a sponsored ring in the row of stories and opens its ad over the app when it is pressed.
 * The outer component gets the ad and keys the ring by its serving; the inner one holds whether
 * the ad is open. Closing and hiding take different paths: closing clears that state, while hiding
 * removes the ad from `useAd` and the ring with it.
 */
import { useState } from 'react';

import { advertiserName, stillOf } from '@/ads/card/adRules';
import { adStrings } from '@/ads/card/adStrings';
import { Sponsored } from '@/ads/card/Sponsored';
import type { AdItem } from '@/ads/delivery/AdItem';
import { useAd } from '@/ads/delivery/useAd';
import { StoryAdView } from '@/ads/full/StoryAdView';
import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/**
 * With the padding of 1, the ring adds 2 × (4 + 1) = 10 to the picture. The place is `size + 12`
 * wide, so a picture of 80 has a ring of 90 in a place of 92.
 */
const RING_WIDTH = 4;

/** The sponsored ring among the stories, and nothing while no ad is served. */
export function StoryAdBubble({ size = 80 }: { size?: number }) {
  // One ad is asked for, so hiding it usually leaves no other to move up until a later fill brings
  // one.
  const ad = useAd('stories', 0, 1);
  // The ad that comes after a hidden one waits to be opened.
  return ad && <Bubble key={ad.token} ad={ad} size={size} />;
}

function Bubble({ ad, size }: { ad: AdItem; size: number }) {
  const { adSponsored } = usePack(adStrings);
  // Held here and not in the parent, so that a new token, which mounts a new `Bubble`, starts from
  // false.
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);
  // The modal is mounted only while open, so each opening starts the ad's view afresh. An ad
  // without a still picture shows the advertiser's avatar in the ring.
  return (
    <View style={[styles.place, { width: size + 12 }]}>
      <Touchable
        accessibilityLabel={`${adSponsored}: ${advertiserName(ad)}`}
        onPress={() => setOpen(true)}
        style={styles.bubble}
      >
        <View style={styles.ring}>
          <Avatar standIn="picture" uri={stillOf(ad) ?? ad.advertiser.avatarUrl} size={size} />
        </View>
        <Sponsored />
      </Touchable>
      {isOpen && (
        <Modal visible animationType="fade" aria-label={adSponsored} onRequestClose={close}>
          <StoryAdView ad={ad} onClose={close} />
        </Modal>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { marginStart: 10 },
  bubble: { alignItems: 'center', gap: 4 },
  ring: { padding: 1, borderWidth: RING_WIDTH, borderColor: P.yellow, borderRadius: 999 },
});
