/*
 * Draws a card in place of a locked post's media, with the offer, the count of what is locked and
 * the ways to get access. Pay-per-view posts can be unlocked through a payment sheet, while
 * subscriptions lead to the creator's profile. The unlocked state comes from the shared
 * unlockedPosts store, so the card changes as soon as a post's id is added there. A shared count
 * of purchases makes it look at the lock again.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useFeature } from '@/config/appConfigStore';
import { dotted } from '@/core/format/dotted';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import type { FansLock } from '@/social/post/Post';
import { openProfile } from '@/social/post/postNavigation';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { Icon } from '@/ui/icons/Icon';
import { useOpenSheet } from '@/ui/overlays/SheetHost';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { fansChangeCount } from './fansCache';
import { fansStrings } from './fansStrings';
import { eur, FANS_NAME, lockedCount } from './fansTexts';
import { PaySheet } from './pay/PaySheet';
import { fetchUnlockPrice, lookAtLock, unlockedPosts, unlockPost } from './unlockedPosts';

interface Props {
  postId: string;
  lock: FansLock;
  creatorName?: string;
  style?: StyleProp<ViewStyle>;
}

/** Stands in for the media of a locked post. */
export function LockedMedia({ postId, lock, creatorName, style }: Props) {
  const strings = usePack(fansStrings);
  const fansOn = useFeature('fans');
  const openSheet = useOpenSheet();
  const isPpv = lock.access === 'ppv';
  // The store's list matters for pay-per-view alone; a subscriber lock never shows as unlocked
  // here, even if its id is listed.
  const isUnlocked = useStore(unlockedPosts).includes(postId) && isPpv;
  const offer = isPpv ? fill(strings.faUnlockFor, { price: eur(lock.priceEur) }) : strings.faForSubs;

  // What was bought since the post was loaded may have opened it.
  const bought = useStore(fansChangeCount);
  // At 0 nothing was bought and no request is made. The count is part of the key, so going from 1
  // to 2 asks again for the same post. The result is not read here.
  useLoad(bought > 0 ? ['lock', postId, bought] : null, () => lookAtLock(postId));

  // The sheet opens with the price that came with the post, or 0 if it had none, and gets priceNow
  // to ask for the current one. The requestId comes from the sheet and is passed on unchanged to
  // unlockPost.
  const openPayment = () =>
    openSheet((sheet) => (
      <PaySheet
        {...sheet.props}
        what={['post', postId]}
        title={strings.faUnlockTitle}
        amountEur={lock.priceEur ?? 0}
        priceNow={() => fetchUnlockPrice(postId)}
        onPay={(token, requestId) => unlockPost(postId, token, requestId)}
      />
    ));

  // With the feature off the card still explains the lock but offers no buttons. With it on,
  // "subscribe" is always there, and is the quieter ghost button for pay-per-view, where unlocking
  // is the main way. Once unlocked, the pay button goes away so that the post is not paid for
  // twice.
  return (
    <Card style={[styles.box, style]}>
      <View style={styles.badge}>
        <Icon name={isUnlocked ? 'unlock' : 'lock'} size={24} color={P.onYellow} />
      </View>
      <Typography variant="title" center style={styles.title}>
        {isUnlocked ? strings.faUnlocked : offer}
      </Typography>
      <Typography variant="caption" center>
        {dotted(lockedCount(strings, lock), FANS_NAME, creatorName)}
      </Typography>
      {isUnlocked && <Typography center>{strings.faUnlockedHint}</Typography>}
      {fansOn && (
        <View style={styles.actions}>
          {isPpv && !isUnlocked && <BrandButton small title={strings.faUnlock} onPress={openPayment} />}
          <BrandButton
            small
            title={strings.faSubscribe}
            variant={isPpv ? 'ghost' : 'primary'}
            onPress={() => openProfile(lock.creatorId)}
          />
        </View>
      )}
    </Card>
  );
}

/**
 * The badge is a circle because its radius of 28 is half of 56. The actions wrap, so two long
 * labels move onto separate lines on a narrow screen.
 */
const styles = StyleSheet.create({
  box: { alignItems: 'center', gap: 8, paddingVertical: 28 },
  badge: {
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 28,
    borderWidth: 2,
    borderColor: P.black,
    backgroundColor: P.yellow,
  },
  title: { textTransform: 'uppercase' },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8, marginTop: 6 },
});
