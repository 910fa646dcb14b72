/*
 * Draws the sponsorship plans as a radio group and reports the id of the one that is tapped. It
 * keeps no choice of its own: the parent passes `chosenId` back in, and the row with that id gets
 * the check mark, the colours and the radio state. Names come from the string pack, so a plan with
 * an unfamiliar id still gets a readable row.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import type { SponsorStatus } from '@/market/home/sponsored/ZibboSponsor';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Tag } from '@/ui/marks/Tag';
import { UsdcLogo } from '@/ui/marks/UsdcLogo';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { sponsorStrings } from './sponsorStrings';

/**
 * Ids that have a name of their own in the pack.
 */
const NAMES = { '1d': 'spDay1', '7d': 'spDays7', '30d': 'spDays30' } as const;
/**
 * Bears the tag whenever it is offered. Prices are not compared.
 */
const BEST = '30d';

interface Props {
  plans: SponsorStatus['plans'];
  /**
   * Undefined, or an id that no plan has, leaves the rows unchecked.
   */
  chosenId: string | undefined;
  disabled: boolean;
  onChoose: (id: string) => void;
}

export function PlanChoice({ plans, chosenId, disabled, onChoose }: Props) {
  const strings = usePack(sponsorStrings);
  // The `in` check has to come before the cast. A plan such as `{ id: '14d', days: 14 }` has no
  // entry in `NAMES` and gets `spDaysN` filled with 14.
  const nameOf = ({ id, days }: Props['plans'][number]) =>
    id in NAMES ? strings[NAMES[id as keyof typeof NAMES]] : fill(strings.spDaysN, { n: days });

  return (
    <View role="radiogroup" style={styles.plans}>
      {plans.map((plan) => {
        const isChosen = plan.id === chosenId;
        return (
          <Touchable
            key={plan.id}
            role="radio"
            aria-checked={isChosen}
            accessibilityLabel={`${nameOf(plan)}, ${plan.priceRavud} rAVUD`}
            disabled={disabled}
            onPress={() => onChoose(plan.id)}
            style={[styles.plan, isChosen && styles.chosen]}
          >
            <Icon
              name={isChosen ? 'check-circle' : 'circle'}
              size={22}
              color={isChosen ? P.redText : P.mute}
            />
            <Typography variant="strong">{nameOf(plan)}</Typography>
            {plan.id === BEST && <Tag tone="accent" label={strings.spBestValue} />}
            <View style={styles.price}>
              <UsdcLogo size={18} />
              <Typography variant="strong">{plan.priceRavud}</Typography>
            </View>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  plans: { gap: 8 },
  plan: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    columnGap: 10,
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
  },
  chosen: { backgroundColor: P.yellowSoft, borderColor: P.edge },
  price: { flexDirection: 'row', alignItems: 'center', gap: 6, marginStart: 'auto' },
});
