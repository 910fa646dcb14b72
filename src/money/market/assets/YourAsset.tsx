/*
 * Shows the member's balances as a grid of cards, with a pay-in button beneath. The balances come
 * from the store, while the loader fetches them and decides what an empty screen shows. Coming
 * back to the screen loads them again. The button does not navigate by itself: it raises a
 * counter, and the debounced effect on that counter closes the screen and runs the callback from
 * the route.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';
import { usePack } from '@/i18n/usePack';
import { useDebounce } from '@/lib/useDebounce';
import { useLoad } from '@/lib/useLoad';
import { useOnLine } from '@/lib/useOnLine';
import { useOnReturn } from '@/lib/useOnReturn';
import { getConinsPrice, loadUserBalances } from '@/money/banking/balanceThunks';
import { coinMarketStrings } from '@/money/market/coinMarketStrings';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { BalanceCard } from './BalanceCard';

/**
 * Milliseconds between the last press and the step back.
 */
const PRESS_SETTLES_MS = 200;

export function YourAsset() {
  const strings = usePack(coinMarketStrings);
  const callback = useRouteParams(screens.yourAsset)?.callback;
  const clearance = useBottomTabBarClearance();
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // Read from the store and not from `load`, so cards already there stay in place while a reload
  // runs or after it fails.
  const balances = useAppSelector((state) => state.bankingReducer.userBalances);
  const load = useLoad(['user-balances'], loadUserBalances);
  const isWatched = useIsWatched();
  useOnReturn(isWatched, load.reload);
  // Serves only as the dependency of the debounce below: a new number means a new press.
  const [presses, setPresses] = useState(0);

  useOnLine(isWatched, () => dispatch(getConinsPrice()));
  useDebounce(
    () => {
      // Once another screen has the focus, goBack would close that one, so a late run does
      // nothing.
      if (!isFocused) return;
      // The order matters: the callback may navigate, and a goBack after it would undo that step.
      // Without a callback the screen just closes.
      goBack();
      callback?.();
    },
    PRESS_SETTLES_MS,
    [presses],
  );

  return (
    <BrandScreen title={strings.yourAssets} scroll={false}>
      {balances.length > 0 ? (
        <ScrollView contentContainerStyle={styles.grid}>
          {balances.map((balance, index) => (
            <BalanceCard key={index} balance={balance} />
          ))}
        </ScrollView>
      ) : (
        <View style={styles.blank}>
          <Loaded source={load}>{() => <EmptyState icon="pie-chart" title={strings.title_noItem} />}</Loaded>
        </View>
      )}
      <View style={[styles.prompt, { marginBottom: clearance }]}>
        <Typography center>{strings.title_need_something}</Typography>
        <BrandButton title={strings.payin} onPress={() => setPresses(presses + 1)} />
      </View>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 14, padding: 16 },
  blank: { flex: 1, justifyContent: 'center' },
  prompt: { gap: 12, padding: 16 },
});
