/*
 * Takes a tip in two steps: a sheet to choose the amount, then `PaySheet` in its place to pay it.
 * The typed text is the one source of the amount: the presets write into it, and `validTip` reads
 * it back. Once the button has stored a valid number, that number is what is shown and paid.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { Fans } from '@/social/fans/Fans';
import { validTip } from '@/social/fans/fansAmounts';
import { fansStrings } from '@/social/fans/fansStrings';
import { fansStyles } from '@/social/fans/fansStyles';
import { useFansSettings } from '@/social/fans/useFansSettings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';

import { PaySheet } from './PaySheet';

const PRESETS = [2, 5, 10, 20, 50].map((value) => ({ value, label: `${value} €` }));
/**
 * A text, because it is what the field starts with; it matches the 5 € preset.
 */
const FIRST_AMOUNT = '5';

interface Props {
  visible: boolean;
  userId: string;
  name: string;
  postId?: string;
  onClose: () => void;
}

/** Chooses a tip, then pays it. */
export function TipSheet(props: Props) {
  // A new key starts again at the choice of an amount, with "5" typed.
  return <Tip key={useOpeningKey(props.visible)} {...props} />;
}

function Tip({ userId, name, postId, ...props }: Props) {
  const common = useStrings();
  const strings = usePack(fansStrings);
  const settings = useFansSettings(props.visible);
  const [typed, setTyped] = useState(FIRST_AMOUNT);
  const [confirmed, setConfirmed] = useState<number>();
  // Undefined for a text that is no amount or lies outside the range, which marks no preset and
  // disables the button; "2,5" gives 2.5.
  const amount = validTip(typed, settings);
  const sheet = { ...props, title: fill(strings.faTipTitle, { name }) };

  // The amount is settled by now: settings that arrive later no longer change it.
  if (confirmed !== undefined)
    return (
      <PaySheet
        {...sheet}
        what={['tip', userId]}
        newIdAfter="leaving"
        amountEur={confirmed}
        onPay={(token, requestId) => Fans.tip(userId, confirmed, token, requestId, postId)}
      />
    );

  return (
    <Sheet {...sheet} contentStyle={fansStyles.stack}>
      <BrandSegmented options={PRESETS} value={amount} onChange={(preset) => setTyped(String(preset))} />
      <BrandField
        label={strings.faTipAmount}
        hint={fill(strings.faTipRange, { min: settings.tipMin, max: settings.tipMax })}
        keyboardType="decimal-pad"
        value={typed}
        onChangeText={setTyped}
        containerStyle={fansStyles.field}
      />
      <BrandButton
        title={common.continue}
        disabled={amount === undefined}
        onPress={() => setConfirmed(amount)}
      />
    </Sheet>
  );
}
