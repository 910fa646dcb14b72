/*
 * Draws one store of the seller's list with its picture, texts, followers and status. A short or a
 * long press on the card opens the store's actions, and inside it lie three smaller targets: the
 * follower link, the status pill and the button with the dots. The link navigates by itself, while
 * the others report to the owner, which knows the sheets.
 */
import { usePack } from '@/i18n/usePack';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { storesStrings } from './storesStrings';
import { StoreStatusPill } from './StoreStatusPill';

interface Props {
  store: StoreRecord;
  onOpenActions: () => void;
  /**
   * StoresScreen treats the status as an action here: on a closed store the press reopens it, on
   * an invisible one it asks for the days.
   */
  onPressStatus: () => void;
}

export function StoreCard({ store, onOpenActions, onPressStatus }: Props) {
  const strings = usePack(storesStrings);
  // The review note needs an active store and a strict `false` from the admin check, so a record
  // that lacks the field shows no note. The follower text turns plural from 2 on.
  const { name, description, avatar, numberOfFollower: count, status } = store;

  // The card takes no role of its own, since it holds other buttons. The button with the dots
  // opens the same actions under a label that names the store.
  return (
    <Touchable
      role="none"
      pressedOpacity={0.85}
      onPress={() => onOpenActions()}
      onLongPress={() => onOpenActions()}
      style={sb.card}
    >
      <View style={styles.head}>
        <UIImage source={{ uri: avatar }} standIn="picture" style={styles.picture} />
        <View style={styles.texts}>
          <Text role="heading" numberOfLines={1} style={sb.cardTitle}>
            {name}
          </Text>
          {description ? (
            <Text numberOfLines={2} style={sb.meta}>
              {description}
            </Text>
          ) : null}
          {status === 'Active' && store.isverifyByAdmin === false && (
            <Text style={styles.review}>{strings.underReview}</Text>
          )}
          <Touchable
            hitSlop={8}
            onPress={() => navigate(screens.followerStore, { store })}
            style={styles.followers}
          >
            <Text style={styles.followersText}>
              {count} {count > 1 ? strings.title_followers : strings.title_follower}
            </Text>
          </Touchable>
        </View>
      </View>
      <View style={[sb.between, styles.foot]}>
        <StoreStatusPill status={status} onPress={onPressStatus} />
        <IconButton
          icon="more-horizontal"
          label={`${strings.storeActions}: ${name}`}
          onPress={onOpenActions}
        />
      </View>
    </Touchable>
  );
}

/**
 * `flex-start` keeps the follower link as narrow as its text, so that presses beside it reach the
 * card. Its height of 28 and a hitSlop of 8 on both sides come to 44.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', gap: 14 },
  picture: { width: 76, height: 76, borderRadius: 14 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 2 },
  followers: { minHeight: 28, justifyContent: 'center' },
  review: { fontSize: 13, color: P.ink },
  followersText: { fontSize: 13, color: P.redText },
  foot: { marginTop: 6 },
});
