/*
 * Thanks the buyer and lists what happens next. The amount, its token and the kind of goods all
 * come from the route's parameters, so whoever navigates here must pass what was really paid. The
 * ways out sit in a bar below the scrolling part and stay in reach.
 */
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BottomBar } from '@/market/checkout/BottomBar';
import { fmtToken } from '@/market/checkout/client/payTokens';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Icon } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { AfterOrderButtons } from './AfterOrderButtons';
import { CheckTile } from './CheckTile';
import { orderTexts } from './orderTexts';

export function OrderComplete() {
  // With no amount, or the number 0, the line about the payment is left out. An amount of 12.5 in
  // rAVUD reads "You paid 12.50 rAVUD"; an absent or empty payWith counts as vCVQ.
  const { paid, payWith, isDigital } = useRouteParams(screens.orderComplete);
  // Both lists begin with the payment, which is already done, so the row at index 0 alone keeps
  // the highlighted tile. The icon serves as the row's key and may not occur twice in a list.
  const steps = isDigital ? orderTexts.digitalSteps : orderTexts.steps;
  const { top } = useSafeAreaInsets();

  return (
    <View style={cs.screen}>
      <ScrollView tabIndex={0} contentContainerStyle={[cs.pad, styles.content, { paddingTop: top + 30 }]}>
        <CheckTile />
        <Text style={brand.eyebrow}>{orderTexts.eyebrow}</Text>
        <Typography role="heading" variant="display">
          {orderTexts.title}
        </Typography>
        {paid ? <Text style={cs.name}>{orderTexts.paid(fmtToken(paid, payWith || 'vCVQ'))}</Text> : null}
        <FramedCard style={styles.steps}>
          {steps.map(({ icon, title, sub }, index) => (
            <ListRow
              key={icon}
              title={title}
              subtitle={sub}
              leading={
                <View style={[brand.iconTile, index > 0 && styles.later]}>
                  <Icon name={icon} size={18} color={index > 0 ? P.ink : P.onYellow} />
                </View>
              }
              style={index < steps.length - 1 && brand.rowDivider}
            />
          ))}
        </FramedCard>
      </ScrollView>
      <BottomBar>
        <AfterOrderButtons />
      </BottomBar>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 4, paddingBottom: 24 },
  steps: { alignSelf: 'stretch', marginTop: 20, paddingVertical: 4 },
  later: { backgroundColor: P.surface },
});
