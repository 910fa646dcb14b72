/*
 * Lists the plans a visitor can choose from, with a tip button below them. It keeps no state: a
 * pressed row hands its whole plan to the caller, which decides what opens.
 */
import { usePack } from '@/i18n/usePack';
import type { CreatorPlan } from '@/social/fans/CreatorCard';
import { fansStrings } from '@/social/fans/fansStrings';
import { eur, monthsLabel } from '@/social/fans/fansTexts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { EyebrowPill } from '@/ui/marks/EyebrowPill';
import { View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Typography } from '@/ui/text/Typography';

interface Props {
  plans: CreatorPlan[];
  onChoose: (plan: CreatorPlan) => void;
  onTip: () => void;
}

export function PlanList({ plans, onChoose, onTip }: Props) {
  const strings = usePack(fansStrings);

  // The months serve as the key, so two plans of the same length must not appear in one list. A
  // discount of 20 gives the badge "−20%", and 0 gives no badge.
  return (
    <>
      <View>
        {plans.map((plan) => (
          <ListRow
            key={plan.months}
            chevron
            title={monthsLabel(strings, plan.months)}
            badges={plan.discountPct !== 0 && <EyebrowPill label={`−${plan.discountPct}%`} />}
            trailing={<Typography variant="strong">{eur(plan.eur)}</Typography>}
            onPress={() => onChoose(plan)}
          />
        ))}
      </View>
      <BrandButton small variant="ghost" icon="gift" title={strings.faTipShort} onPress={onTip} />
      <Typography variant="caption">{strings.faPlansNote}</Typography>
    </>
  );
}
