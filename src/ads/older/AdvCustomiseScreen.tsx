/*
 * Shows the form for customising the top-of-home ad: picture, texts, plan, budget, target and
 * dates. The plan and the two dates are held in this component, while ImageBox holds its own
 * picture. Both buttons only navigate and pass no params, so the preview receives nothing from
 * here.
 */
import { useState } from 'react';

import { DateField } from '@/ads/campaigns/create/DateField';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandField } from '@/ui/inputs/BrandField';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { ButtonPair } from './ButtonPair';
import { fixedStrings } from './fixedStrings';
import { ImageBox } from './ImageBox';
import { olderStrings } from './olderStrings';

/**
 * Each number is both the React key of a radio button and the value kept when it is chosen.
 */
const PLANS = [1, 2];
/**
 * The locale is fixed to English, so the weekday and month don't follow the member's language; the
 * day has two digits, as in Mon Jan 05 before the year.
 */
const dateText = (date: Date) => localDate(date, 'en').format('ddd MMM DD YYYY');

/** What is entered stays on this form: nothing checks it, and the summary is always the same. */
export function AdvCustomiseScreen() {
  const strings = usePack(olderStrings);
  const fixed = usePack(fixedStrings);
  // Undefined matches neither option, so the form opens with no plan chosen. Choosing one replaces
  // the other, and no press clears the choice.
  const [plan, setPlan] = useState<number>();
  const [start, setStart] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  // Spread into both date fields so that they share one placeholder and one way of writing a date.
  const dates = { placeholder: fixed.selectDate, dateText };

  return (
    <BrandScreen eyebrow={strings.ADSManager} title={strings.topscreen} contentStyle={{ gap: 16 }}>
      <ImageBox />
      <BrandField label={strings.externallink} placeholder={strings.businesslink} />
      <BrandField label={strings.Chooseyourmessage} placeholder={strings.max35} />
      <BrandField label={strings.callaction} placeholder={strings.max15} />
      <FieldFrame label={strings.Chooseyourplan} hint={fixed.oneTime}>
        {PLANS.map((option) => (
          <Checkbox
            key={option}
            radio
            label={strings.costperclick}
            checked={option === plan}
            onChange={() => setPlan(option)}
          />
        ))}
      </FieldFrame>
      <BrandField
        label={`${fixed.dailyBudget} (USDT)`}
        placeholder={fixed.dailyBudgetHint}
        hint={strings.activatecampagin}
      />
      <BrandField label={fixed.target} placeholder={fixed.targetHint} />
      <DateField {...dates} label={strings.Startdate} value={start} onChange={setStart} />
      <DateField {...dates} label={strings.Enddate} value={end} onChange={setEnd} />
      <ButtonPair
        back={{ title: strings.BacktoManager, onPress: () => navigate(screens.AdsManager) }}
        next={{ title: fixed.review, onPress: () => navigate(screens.MainAdvPreviewScreen) }}
      />
    </BrandScreen>
  );
}
