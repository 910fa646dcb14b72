/*
 * Shows one review in the seller's list, with its product, its author and the actions to report or
 * answer it. The card only decides whether the replies are unfolded; both actions go to the
 * parent, which opens the writing sheet. Replies are read from the item on each render, so one
 * added by the parent appears at once in an unfolded card.
 */
import dayjs from 'dayjs';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Rating } from '@/market/catalogue/controls/Rating';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { sb } from '@/seller/kit/sb';
import { SellerPill } from '@/seller/kit/SellerPill';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { CardAction } from './CardAction';
import { reviewsStrings } from './reviewsStrings';
import type { SellerReviewRow } from './SellerReviewRow';

interface Props {
  item: SellerReviewRow;
  onPressReport: () => void;
  onPressReplay: () => void;
}

export function ReviwsCard({ item, onPressReport, onPressReplay }: Props) {
  const common = useStrings();
  const strings = usePack(reviewsStrings);
  // Belongs to this card alone, so unfolding one review leaves the others as they are.
  const [showsReplies, setShowsReplies] = useState(false);
  // The author is shown only when both names and the userId are there, since the name is also the
  // link to the profile and the link needs the id.
  const { firstName, lastName, userId, dateTime, productReviewReply: replies } = item;

  // Where the name or the reply toggle is absent, an empty View takes its place, so what follows
  // remains the second child of its row. Without replies there is nothing to unfold and no toggle.
  return (
    <View style={[sb.card, styles.card]}>
      <View style={sb.between}>
        <Rating rating={item.rating} starSize={15} disable />
        {item.isNew && <SellerPill label={strings.newtxt} />}
      </View>
      <Text style={sb.title}>{item.title}</Text>
      <Text style={sb.body}>{item.description}</Text>
      <Text numberOfLines={2} style={sb.meta}>
        {item.storeName} • {item.productName}
      </Text>
      <View style={[sb.between, styles.wrapping]}>
        {firstName && lastName && userId ? (
          <Touchable hitSlop={10} onPress={() => navigate(screens.profileHubView, { userId })}>
            <Text style={sb.title}>
              {firstName} {lastName}
            </Text>
          </Touchable>
        ) : (
          <View />
        )}
        {dateTime && <Text style={sb.mono}>{dayjs(dateTime).format('DD-MM-YYYY')}</Text>}
      </View>
      <View style={[sb.divider, styles.divider]} />
      <View style={[sb.between, styles.wrapping]}>
        {replies.length > 0 ? (
          <CardAction label={strings.ShowtheReply} onPress={() => setShowsReplies(!showsReplies)} />
        ) : (
          <View />
        )}
        <View style={styles.actions}>
          <CardAction label={common.report} onPress={onPressReport} />
          <CardAction accent label={strings.replay} onPress={onPressReplay} />
        </View>
      </View>
      {showsReplies &&
        replies.map((reply, place) => (
          <Text key={place} style={sb.body}>
            {` • ${reply}`}
          </Text>
        ))}
    </View>
  );
}

/**
 * The row's gap already spaces the divider, so its own vertical margin is set to 0.
 */
const styles = StyleSheet.create({
  card: { gap: 6 },
  divider: { marginVertical: 0 },
  wrapping: { flexWrap: 'wrap', columnGap: 8 },
  actions: { flexDirection: 'row', gap: 18 },
});
