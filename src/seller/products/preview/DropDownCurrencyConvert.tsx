/*
 * Shows a dollar price converted into one store token, with a popover to see it in the others. The
 * current rates turn the price into amounts, each row takes the one for its token, and the chosen
 * row is worked out anew on every render. A pick lasts as long as the amounts it was made under.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { convertBlance } from '@/core/format/money/amounts';
import { type currencyStoreSupport, defaultCurrency, zibboTokenLabel } from '@/market/catalogue/storeTokens';
import { payAmounts } from '@/money/region/fiat';
import { useRates } from '@/money/region/useRates';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { TokenIcon } from '@/ui/marks/TokenIcon';
import { Popover } from '@/ui/overlays/Popover';
import { useAnchor } from '@/ui/overlays/useAnchor';
import { StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { getColorByToken } from './getColorByToken';

type TokenRow = (typeof currencyStoreSupport)[number];

/**
 * Serves as the rows' minimum height and for the popover's height: two rows give 44 × 2 + 2 = 90.
 */
const ROW_HEIGHT = 44;

interface Props {
  data: readonly TokenRow[];
  /** The price in dollars. */
  priceUsdt: number;
  container?: StyleProp<ViewStyle>;
}

/** A price in each token that a store takes. */
export function DropDownCurrencyConvert({ data, priceUsdt, container }: Props) {
  const rates = useRates();
  const { anchorRef, anchor, visible, open, close } = useAnchor();
  const worth = payAmounts(priceUsdt, rates);
  // Any token other than USDC gets the `vcvq` amount.
  const rows = data.map((row) => ({ ...row, amount: row.token === 'USDC' ? worth.usdc : worth.vcvq }));

  // New amounts put the usual token back in front.
  const round = JSON.stringify(rows);
  // The pick is stored with the amounts it was made under. Once a rate or the price changes,
  // `round` differs, the old pick no longer matches and the default token applies, without an
  // effect to reset it.
  const [picked, setPicked] = useState<{ round: string; token: string }>();
  const wanted = picked?.round === round ? picked.token : defaultCurrency;
  // Falls back to the first row when the wanted token isn't in `data`. Empty data leaves nothing
  // to show, hence the null below, which must stay after the hooks.
  const chosen = rows.find(({ token }) => token === wanted) ?? rows[0];
  if (!chosen) return null;

  const textOf = ({ amount, token }: TokenRow) => `${convertBlance(amount)} ${zibboTokenLabel(token)}`;
  // With a single token the row is disabled and has neither a chevron nor an expanded state.
  const hasChoice = rows.length > 1;

  return (
    <>
      <Touchable
        ref={anchorRef}
        disabled={!hasChoice}
        aria-expanded={hasChoice ? visible : undefined}
        onPress={open}
        style={[styles.row, container]}
      >
        <TokenIcon symbol={chosen.token} size={22} />
        <Text
          numberOfLines={1}
          adjustsFontSizeToFit
          minimumFontScale={0.7}
          style={[styles.label, { color: getColorByToken(chosen.token) }]}
        >
          {textOf(chosen)}
        </Text>
        {hasChoice && <Icon name="chevron-down" size={18} />}
      </Touchable>
      <Popover
        visible={visible}
        onClose={close}
        anchor={anchor}
        label={textOf(chosen)}
        height={ROW_HEIGHT * rows.length + 2}
        style={{ minWidth: Math.max(anchor.width, 180) }}
      >
        {rows.map((row) => (
          <Touchable
            key={row.token}
            role="radio"
            aria-checked={row.token === chosen.token}
            onPress={() => {
              setPicked({ round, token: row.token });
              close();
            }}
            style={[styles.row, styles.option]}
          >
            <TokenIcon symbol={row.token} size={22} />
            <Text numberOfLines={1} style={[styles.label, { color: getColorByToken(row.token) }]}>
              {textOf(row)}
            </Text>
          </Touchable>
        ))}
      </Popover>
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: ROW_HEIGHT },
  option: { paddingHorizontal: 12, backgroundColor: P.surface },
  label: { flexShrink: 1, fontSize: 15 },
});
