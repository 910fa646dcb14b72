/*
 * Renders the amount field of the send form, with the day's allowance as its hint and at most one
 * warning below. The value, its checks and the meter all come from `form`; this component only
 * turns them into text.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { balanceStrings } from '@/money/balance/balanceStrings';
import { AmountField } from '@/money/wallet/forms/AmountField';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { describeMeter } from './describeMeter';
import { sendStrings } from './sendStrings';
import type { SendForm } from './useSendForm';

export function SendAmount({ form }: { form: SendForm }) {
  const strings = usePack(sendStrings);
  const { walletAmountDecimals } = usePack(balanceStrings);
  const { token, exceeded } = form;

  // The first match wins, so a broken limit hides the other two messages. The bound's name doubles
  // as the key of its text: 1,200 vCVQ with enough balance and allowance gives `overSingleLimit`,
  // filled with a `max` of 1,000.
  function warningText() {
    if (exceeded) return fill(strings[exceeded.name], { max: formatTokenAmount(exceeded.max), token });
    if (form.isAmountUnclear) return walletAmountDecimals;
    return form.isAmountUnreadable ? strings.notAnAmount : undefined;
  }
  const warning = warningText();

  return (
    <View>
      <AmountField
        label={strings.amount}
        unit={token}
        value={form.amountText}
        onChange={form.typeAmount}
        hint={describeMeter(strings.meter, form.meter)}
      />
      {warning ? (
        <Typography variant="caption" color="redText" role="alert">
          {warning}
        </Typography>
      ) : null}
    </View>
  );
}
