import type { ReactNode } from 'react';
import type { DimensionValue, StyleProp, ViewStyle } from 'react-native';

import type { AdItem } from '@/ads/delivery/AdItem';
import { openDestination } from '@/ads/delivery/openDestination';
import { useFeature } from '@/config/appConfigStore';
import { showStrangersPage } from '@/core/openWebUrl';
import { View } from '@/ui/primitives';

import { CardAd } from './CardAd';
import { FeedAd } from './FeedAd';
import { RowAd } from './RowAd';
import { TileAd } from './TileAd';
import { useImpression } from './useImpression';

/** What each form of the card gets. */
export interface AdFormProps {
  ad: AdItem;
  /** Whether its video plays. */
  active?: boolean;
  cardWidth?: DimensionValue;
  onOpen: () => void;
}

const FORMS: Record<string, (props: AdFormProps) => ReactNode> = {
  feed: FeedAd,
  row: RowAd,
  card: CardAd,
  tile: TileAd,
};

export type AdVariant = 'feed' | 'row' | 'card' | 'tile';

interface Props extends Omit<AdFormProps, 'onOpen'> {
  variant?: AdVariant;
  style?: StyleProp<ViewStyle>;
}

/** One served ad in a list. Draw it with its token as the `key`, because a list uses its cells again. */
export function AdCard(props: Props) {
  const hasMarket = useFeature('zibboTab');
  const { type } = props.ad.destination;
  const isForMarket = type === 'product' || type === 'store';
  return isForMarket && !hasMarket ? null : <ShownAd {...props} />;
}

function ShownAd({ ad, variant = 'feed', style, ...form }: Props) {
  const view = useImpression(ad);
  const Form = FORMS[variant] ?? FeedAd;
  return (
    <View ref={view} collapsable={false} testID="ad" style={style}>
      <Form {...form} ad={ad} onOpen={() => openDestination(ad, showStrangersPage)} />
    </View>
  );
}
