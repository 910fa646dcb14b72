/*
 * Takes a discount code from the member, or shows the applied one with its outcome and a way to
 * take it off. The parent owns the applied code: this component keeps only the typed text, passes
 * it up through onApply, and switches from the input to the applied view once it comes back as
 * code. The promo prop then decides between the saved amount and the reason for a refusal.
 */
import { useState } from 'react';

import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import type { PromoResult } from '@/market/checkout/client/Quote';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { useBlurWithKeyboard } from '@/ui/inputs/useBlurWithKeyboard';
import { StyleSheet, Text, TextInput, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { brand } from '@/ui/theme/brand';

/**
 * Blanks are stripped before the cut, so they use up none of the length: a pasted text of 42
 * characters with 2 spaces keeps its other 40.
 */
const MAX_CODE_LENGTH = 40;

/** A failed check counts as no sale, until the next one. */
function useBlackFridayLive() {
  const event = useLoad(['sale-event'], () => BlackFridayApi.event());
  // Also false while the first answer is pending, because data is still undefined then.
  return event.data?.active === true;
}

interface Props {
  /** The applied code, or the empty text. */
  code: string;
  /**
   * Undefined while there is no result for the code; the code then stands without a notice.
   */
  promo: PromoResult | undefined;
  onApply: (code: string) => void;
  onRemove: () => void;
  disabled: boolean;
  formatUsd: (dollars: number) => string;
}

export function BlackFridayCheckoutCode({ code, promo, onApply, onRemove, disabled, formatUsd }: Props) {
  const saleText = useBlackFridayStrings();
  const isLive = useBlackFridayLive();
  const [typed, setTyped] = useState(code);
  const field = useBlurWithKeyboard();
  // Keeps the field in step with the parent: after a removal code is empty, so the input comes
  // back blank instead of offering the old code again.
  useOnChange(code, () => setTyped(code));
  // Shared by the button and the blur. Empty text is never passed on, and "save10" goes up as
  // "SAVE10" even if the keyboard ignores autoCapitalize.
  const apply = () => typed && onApply(typed.toUpperCase());
  // Must stay below the hooks, which have to run in the same order on every render. An applied
  // code keeps the section visible after the sale has ended, so it can still be removed.
  if (!isLive && !code) return null;

  return (
    <>
      <SectionTitle title={saleText('codeTitle')} />
      <FramedCard style={styles.card}>
        {code ? (
          <Text style={cs.name}>{code}</Text>
        ) : (
          <View style={styles.row}>
            <TextInput
              ref={field}
              accessibilityLabel={saleText('codeTitle')}
              placeholder={saleText('codePh')}
              autoCapitalize="characters"
              autoCorrect={false}
              value={typed}
              onChangeText={(entry) => setTyped(entry.replaceAll(/\s/g, '').slice(0, MAX_CODE_LENGTH))}
              // Whoever goes on without the button must not pay the full price.
              onBlur={() => disabled || apply()}
              style={[brand.input, styles.grow]}
            />
            <BrandButton small title={saleText('codeApply')} disabled={disabled || !typed} onPress={apply} />
          </View>
        )}
        {code && promo ? (
          <Notice
            tone={promo.applied ? 'success' : 'warning'}
            message={
              promo.applied
                ? saleText('codeApplied', { amount: formatUsd(promo.savedUsd) })
                : saleText(bfErrorKey(promo.reason))
            }
          />
        ) : null}
        {code ? (
          // Not where "Apply" was: the blur has applied the code before the tap, and a second tap would remove it.
          <TextButton
            title={saleText('codeRemove')}
            disabled={disabled}
            onPress={onRemove}
            style={styles.remove}
          />
        ) : null}
        <Text style={cs.mute}>{saleText('codeNote')}</Text>
      </FramedCard>
    </>
  );
}

/**
 * minWidth 0 lets the input shrink beside the button instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  grow: { flex: 1, minWidth: 0 },
  remove: { alignSelf: 'flex-start' },
});
