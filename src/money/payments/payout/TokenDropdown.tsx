/*
 * Lets the member choose a payout token from a dropdown with coin icons. The name is only for
 * show: the choice comes in and goes out as `token`, so QVR reads as vCVQ in the list but is
 * handed on as QVR. It keeps no choice of its own, so the parent has to pass the new `value` back.
 */
import { getCoinIcon } from '@/core/coins/useGetIcon';
import { usePack } from '@/i18n/usePack';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Image, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { payoutStrings } from './payoutStrings';
import type { PayoutToken } from './usePayoutTokens';

/**
 * Looked up by code, not by the name shown. Hidden from screen readers, as the name already tells
 * which token it is.
 */
const iconOf = (token: string) => <Image aria-hidden source={getCoinIcon(token)} style={styles.icon} />;

interface Props {
  tokens: readonly PayoutToken[];
  value: string;
  onChange: (token: string) => void;
}

export function TokenDropdown({ tokens, value, onChange }: Props) {
  const s = usePack(payoutStrings);
  return (
    <FieldFrame label={s.token}>
      <Dropdown
        label={s.token}
        data={tokens}
        labelField="name"
        valueField="token"
        value={value}
        renderLeftIcon={() => iconOf(value)}
        renderItem={({ token, name }) => (
          <View style={styles.option}>
            {iconOf(token)}
            <Typography>{name}</Typography>
          </View>
        )}
        onChange={({ token }) => onChange(token)}
      />
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  icon: { width: 24, height: 24 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 10 },
});
