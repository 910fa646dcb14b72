/*
 * Lists the packages of pushes under a choice of the token to pay with. The chosen token and the
 * package pressed last are kept here for all rows, and the caller's payment props go through to
 * the rows. Before a row asks its question it calls readPlan, which loads the plans anew and puts
 * them on the page too, so that question and list show the same price.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { Load } from '@/lib/useLoad';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';
import { Chip } from '@/ui/buttons/Chip';
import { StyleSheet, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { Typography } from '@/ui/text/Typography';

import { PushPlanRow, type PushPlanRowProps } from './PushPlanRow';
import { pushStrings } from './pushStrings';
import { type PushPlans, ZibboPush } from './ZibboPush';

/**
 * Leaves out what the list works out for a row by itself; the rest comes from the caller.
 */
interface Props extends Omit<
  PushPlanRowProps,
  'plan' | 'readPlan' | 'token' | 'isHighlighted' | 'isPressed' | 'onPress'
> {
  plans: Load<PushPlans>;
  highlighted?: string;
}

/**
 * Used until the plans have loaded: 0.1 is shown as 10%.
 */
const USUAL_BONUS = 0.1;

export function PushPackages({ plans, highlighted, ...row }: Props) {
  const strings = usePack(pushStrings);
  const [token, setToken] = useState<BalanceToken>('rAVUD');
  // One id for the whole list, so that only the row pressed last can show that it is loading.
  const [pressed, setPressed] = useState<string>();
  const { vatRate: rate, vcvqBonus = USUAL_BONUS } = plans.data ?? {};
  // Rounding hides the traces of binary fractions: 0.07 * 100 is 7.000000000000001 and is shown as
  // 7.
  const bonus = fill(strings.zpushVcvqBonus, { n: Math.round(vcvqBonus * 100) });

  // If the request fails, the error goes to the caller and the list stays as it was. A package
  // that is no longer sold gives undefined.
  async function readPlan(planId: string) {
    const now = await ZibboPush.plans();
    plans.update(() => now);
    return now.plans.find(({ id }) => id === planId);
  }

  return (
    <View style={styles.section}>
      <Typography role="heading" variant="heading">
        {strings.zpushBuyTitle}
      </Typography>
      <View style={styles.tokens}>
        <Chip label="rAVUD" selected={token === 'rAVUD'} onPress={() => setToken('rAVUD')} />
        <Chip label={`vCVQ · ${bonus}`} selected={token === 'vCVQ'} onPress={() => setToken('vCVQ')} />
      </View>
      <Typography variant="caption" color="mute">
        {fill(strings.zpushVatNote, { vat: rate ? fill(strings.zpushVatAdded, { rate }) : '' })}
      </Typography>
      <Loaded source={plans}>
        {(data) =>
          data.plans.map((plan) => (
            <PushPlanRow
              key={plan.id}
              {...row}
              plan={plan}
              readPlan={() => readPlan(plan.id)}
              token={token}
              isHighlighted={plan.id === highlighted}
              isPressed={plan.id === pressed}
              onPress={() => setPressed(plan.id)}
            />
          ))
        }
      </Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  tokens: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
