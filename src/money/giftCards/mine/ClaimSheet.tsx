/*
 * Shows the gift card behind a code and lets the member claim it, or says why that can't be done.
 * The parent owns the preview: setting it opens the sheet, clearing it closes the sheet, and the
 * last one stays on view meanwhile. A successful claim turns the button into thanks in the same
 * sheet and tells the parent, while a failed one raises an alert and asks the parent to look at
 * the card again.
 */
import { useState } from 'react';

import { type HalloweenKey, useHalloweenStrings } from '@/config/season/seasonTexts';
import { formatNumber } from '@/core/format/formatNumber';
import { useLastPresent } from '@/lib/useLastPresent';
import { useSubmit } from '@/lib/useSubmit';
import { GiftCardCover } from '@/money/giftCards/covers/GiftCardCover';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { giftMoney } from '@/money/giftCards/giftMoney';
import type { GiftSharePreview } from '@/money/giftCards/GiftShare';
import { alertGiftError } from '@/money/giftCards/store/alertGiftError';
import { BigButton } from '@/ui/buttons/BigButton';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  /** The sheet is open while there is one. */
  preview: GiftSharePreview | undefined;
  onClose: () => void;
  /**
   * Called as soon as the claim has succeeded, with the sheet still open on its thanks.
   */
  onClaimed: () => unknown;
  /** Somebody may have taken the card by now, this member included. */
  onFailed: (preview: GiftSharePreview) => unknown;
}

/** Why the card can't be claimed; nothing while it can. */
function obstacle({ claimedByMe, status, mine }: GiftSharePreview): HalloweenKey | undefined {
  // Comes before the status, because a card that this member has claimed is no longer open either
  // and would get the less telling text.
  if (claimedByMe) return 'claimByMe';
  if (status !== 'open') return `st_${status}`;
  return mine ? 'claimMine' : undefined;
}

export function ClaimSheet({ preview, onClose, onClaimed, onFailed }: Props) {
  const hw = useHalloweenStrings();
  const last = useLastPresent(preview);
  // Kept with its token, since the component outlives a single card.
  const [claimed, setClaimed] = useState<{ token: string; welcome: number }>();

  const { submit, busy } = useSubmit(
    async ({ token }: GiftSharePreview) => {
      const { welcomeVcvq } = await GiftCards.claim(token);
      setClaimed({ token, welcome: welcomeVcvq });
      void onClaimed();
    },
    (error) => {
      alertGiftError(error);
      if (last) void onFailed(last);
    },
  );

  const from = last?.fromName ? hw('claimFrom', { name: last.fromName }) : hw('claimFromAnon');
  // Thanks belong to one card: after claiming token A, a preview of token B gives undefined here
  // and so gets its own button. A welcome of 0 still counts as claimed and only leaves out the
  // line about the bonus.
  const welcome = claimed && claimed.token === last?.token ? claimed.welcome : undefined;
  const problem = last && obstacle(last);

  return (
    <Sheet
      visible={preview !== undefined}
      eyebrow={last?.code}
      title={`${last?.theme === 'halloween' ? '🎃' : '🎁'} ${from}`}
      closeOnDrag={!busy}
      onClose={() => {
        // While the claim is under way the sheet stays, so its outcome appears where the member
        // asked for it.
        if (!busy) onClose();
      }}
    >
      {last && (
        <View style={styles.view}>
          <GiftCardCover uri={last.image} radius={14} />
          {last.message && <Text style={cs.body}>{`“${last.message}”`}</Text>}
          <Text style={[cs.anton, styles.value]}>{giftMoney(last.value, last.currency)}</Text>
          {welcome !== undefined && (
            <View role="status">
              <Text style={cs.name}>{hw('claimDone')}</Text>
              {welcome > 0 && (
                <Text style={cs.body}>
                  {hw('claimDoneWelcome', { n: formatNumber(welcome, 'it-IT', 0) })}
                </Text>
              )}
            </View>
          )}
          {welcome === undefined && problem && <Text style={cs.name}>{hw(problem)}</Text>}
          {welcome === undefined && !problem && (
            <BigButton icon="gift" title={hw('claimCta')} loading={busy} onPress={() => submit(last)} />
          )}
        </View>
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  view: { gap: 12, paddingBottom: 16 },
  value: { fontSize: 36, lineHeight: 50 },
});
