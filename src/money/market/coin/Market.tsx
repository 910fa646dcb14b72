/*
 * Shows one coin: price, chart and holding on top, and beneath them one of three sections. The
 * coin comes from the route; its symbol selects the member's movements, and those feed both the
 * list and the balance chart. A single PagedList carries all sections, so header and tabs stay the
 * same. For the sections without rows it is given an empty, finished source, and their content is
 * drawn as the list's empty state.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useOnReturn } from '@/lib/useOnReturn';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { monthSections } from '@/money/wallet/history/payments/monthSections';
import type { PayHistoryRow } from '@/money/wallet/history/payments/usePayHistory';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { IconButton } from '@/ui/buttons/IconButton';
import { Card } from '@/ui/Card';
import { appGlyphs } from '@/ui/icons/appGlyphs';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { PagedList } from '@/ui/list/PagedList';
import { TabStrip } from '@/ui/list/TabStrip';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';

import { AboutCurrency } from './AboutCurrency';
import { coinTitle, priceCoinId } from './CoinInfo';
import { CoinOverview } from './CoinOverview';
import { MarketActivityCard } from './MarketActivityCard';
import { useCoinActivity } from './useCoinActivity';
import { useCoinMarket } from './useCoinMarket';

/**
 * Each key also names its label in the string pack and its entry in `withoutRows`, so a new
 * section needs both.
 */
const SECTIONS = ['activity', 'currency', 'video'] as const;

// The other sections are drawn in the place of the rows.
const NO_ROWS = {
  status: 'ready' as const,
  items: [],
  hasMore: false,
  moreFailed: false,
  loadingMore: false,
};

export function Market() {
  const strings = usePack(coinMarketStrings);
  const { notifications } = useStrings();
  const clearance = useBottomTabBarClearance();
  // Opened without a coin, the screen still draws: the title is empty, no price is requested, and
  // only movements without a token symbol match.
  const coin = useRouteParams(screens.market)?.coinInfo ?? {};
  const title = coinTitle(coin);
  const [section, setSection] = useState<(typeof SECTIONS)[number]>('activity');
  // Must come before useCoinMarket, which takes these movements for its balance series.
  const activity = useCoinActivity(coin.symbol);
  const market = useCoinMarket(priceCoinId(coin), activity.movements);
  // Coming back reloads the movements only while their section is open.
  useOnReturn(section === 'activity', activity.source.reload);

  // NO_ROWS is spread last so that it wins over the real status and items. A history that is still
  // loading or has failed then cannot stand in the way of the other sections, and `hasMore: false`
  // leaves no further page to ask for. Functions such as reload stay those of the real source.
  const source = section === 'activity' ? activity.source : { ...activity.source, ...NO_ROWS };
  // Activity has null because its content is the rows themselves.
  const withoutRows = {
    activity: null,
    currency: <AboutCurrency coin={coin} />,
    video: (
      <Card style={styles.video}>
        <Typography color="mute" center>
          {strings.noVideo}
        </Typography>
      </Card>
    ),
  };

  // Every row gets the screen's title as its coin name, which fits because the movements are
  // already filtered to this one symbol.
  return (
    <BrandScreen
      title={title}
      scroll={false}
      right={
        <IconButton
          icon={appGlyphs.NotificationIcon.name}
          label={notifications}
          onPress={() => navigate(screens.notificationScreens)}
        />
      }
    >
      <PagedList<PayHistoryRow>
        source={source}
        header={
          <>
            <CoinOverview coin={coin} market={market} />
            <TabStrip
              tabs={SECTIONS.map((key) => ({ key, label: strings[key] }))}
              selected={section}
              onSelect={setSection}
            />
          </>
        }
        empty={withoutRows[section]}
        onRefresh={() => market.reloadInfo()}
        {...monthSections(source.items, (item) => <MarketActivityCard item={item} coinName={title} />)}
        contentContainerStyle={{ paddingBottom: clearance }}
      />
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  video: { minHeight: 120, justifyContent: 'center', margin: 16 },
});
