/*
 * Takes the text a member pastes, finds the gift code in it and opens the claim sheet with what
 * the service knows of that card. This component holds the preview, so it also refreshes it when a
 * claim fails and clears the field when one succeeds. The owner of the card list is told through
 * onClaimed.
 */
import { useState } from 'react';

import { useHalloweenStrings } from '@/config/season/seasonTexts';
import { isVerdict } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { GiftCards } from '@/money/giftCards/GiftCards';
import type { GiftSharePreview } from '@/money/giftCards/GiftShare';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { parseGiftToken } from '@/money/giftCards/parseGiftToken';
import { watchScreen } from '@/navigation/watchScreen';
import { showAlert } from '@/platform/alert';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { ClaimSheet } from './ClaimSheet';

/** Takes a code, also inside a pasted message or link, and shows what it gives. */
export function RedeemSection({ onClaimed }: { onClaimed: () => unknown }) {
  const { paymentsUnreachable } = useStrings();
  const s = usePack(giftStrings);
  const hw = useHalloweenStrings();
  const [text, setText] = useState('');
  const [preview, setPreview] = useState<GiftSharePreview>();

  // Only the service can say that there is no such code, and only once it has looked.
  const explain = (error: unknown) =>
    showAlert({
      title: s.giftCard,
      message: isVerdict(error) ? hw('claimNotFound') : paymentsUnreachable,
    });

  const { submit, busy } = useSubmit(async () => {
    const code = parseGiftToken(text);
    // Text without a code is answered on the spot, with no request and no alert.
    if (!code) return toast.show(hw('claimNotFound'));
    // Must be taken before the wait. If the member has left by the time the answer comes, neither
    // the sheet nor the alert may open over the other screen.
    const isStillHere = watchScreen();
    try {
      const found = await GiftCards.preview(code);
      if (isStillHere()) setPreview(found);
    } catch (error) {
      if (isStillHere()) explain(error);
    }
    return undefined;
  });

  // Clearing the field waits for a claim, so a code that failed can be tried again without pasting
  // it.
  function tellClaimed() {
    setText('');
    void onClaimed();
  }

  // Runs after a failed claim, which may have worked without its answer arriving. A failed look
  // changes nothing, since the member has already seen an alert.
  async function lookAgain({ code, token }: GiftSharePreview) {
    const fresh = await GiftCards.preview(code).catch(() => undefined);
    if (!fresh) return;
    // The member may have closed the sheet or opened another card during the look. Comparing
    // tokens keeps a late answer for A from replacing B or reopening a closed sheet.
    setPreview((now) => (now?.token === token ? fresh : now));
    // The claim went through after all, so the field and the card list are brought up to date as
    // after a normal success.
    if (fresh.claimedByMe) tellClaimed();
  }

  return (
    <View>
      <SectionTitle eyebrow="QXGS-…" title={hw('redeemTitle')} />
      <View style={styles.line}>
        <BrandField
          placeholder={hw('redeemPh')}
          autoCapitalize="characters"
          autoCorrect={false}
          value={text}
          onChangeText={setText}
          containerStyle={styles.field}
        />
        <BrandButton title={hw('redeemGo')} loading={busy} onPress={submit} />
      </View>
      <ClaimSheet
        preview={preview}
        onClose={() => setPreview(undefined)}
        onClaimed={tellClaimed}
        onFailed={lookAgain}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  field: { flex: 1, marginTop: 0 },
});
