/*
 * Makes, sends and withdraws the share link of one gift card. The outer component draws the sheet
 * and holds the busy flag, which the form reports upwards so that the sheet stays open while a
 * request runs. The form looks up the link that is open for the card, then shows either a button
 * that creates one or the link with its buttons to send and withdraw. Creating and withdrawing run
 * through the same submit, and what they return takes the place of what the look-up found.
 */
import { noop } from 'es-toolkit';
import { useState } from 'react';

import { useHalloweenStrings } from '@/config/season/seasonTexts';
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { CodeButton } from '@/money/giftCards/covers/CodeButton';
import { GiftCardCover } from '@/money/giftCards/covers/GiftCardCover';
import type { GiftCard } from '@/money/giftCards/GiftCard';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { giftMoney } from '@/money/giftCards/giftMoney';
import type { GiftShare } from '@/money/giftCards/GiftShare';
import { giftStrings } from '@/money/giftCards/giftStrings';
import { alertGiftError } from '@/money/giftCards/store/alertGiftError';
import { share as shareSheet } from '@/platform/share';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { BrandTextArea } from '@/ui/inputs/BrandTextArea';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { toast } from '@/ui/toast';

/**
 * Limits what the field accepts. `create` trims the text but does not check its length again.
 */
const MAX_MESSAGE_LENGTH = 280;

interface Props {
  /** The sheet is open while there is one. */
  card: GiftCard | undefined;
  onClose: () => void;
  /** Somebody may have claimed the card. */
  onFailed: () => unknown;
}

export function ShareSheet({ card, onClose, onFailed }: Props) {
  const s = usePack(giftStrings);
  const hw = useHalloweenStrings();
  // Kept here and not in the form, because the closing rules of the sheet depend on it.
  const [isBusy, setIsBusy] = useState(false);
  // `visible` follows `card` while the contents follow `last`, so the two may differ once `card`
  // is undefined. The form is keyed by the card's id: another card starts with its own `known` and
  // can't show the link of the one before.
  const last = useLastPresent(card);
  return (
    <Sheet
      visible={card !== undefined}
      eyebrow={last && `${s.giftCard} · ${giftMoney(last.balance, last.currency)}`}
      title={hw('shareTitle')}
      closeOnDrag={!isBusy}
      onClose={() => {
        // `closeOnDrag` covers the drag alone, so other ways of closing are held back here.
        if (!isBusy) onClose();
      }}
    >
      {last && <ShareForm key={last.id} card={last} onBusy={setIsBusy} onFailed={onFailed} />}
    </Sheet>
  );
}

interface FormProps extends Pick<Props, 'onFailed'> {
  card: GiftCard;
  onBusy: (isBusy: boolean) => void;
}

/**
 * Null means that the look succeeded and found no open link. A failed look rejects instead, so
 * callers can tell the two apart.
 */
async function fetchOpenLink(cardId: string): Promise<GiftShare | null> {
  const shares = await GiftCards.shares();
  return shares.find((share) => share.cardId === cardId && share.status === 'open') ?? null;
}

/** Begins without a message, unless the last one did not arrive, and with the link that is open for this card already. */
function ShareForm({ card, onBusy, onFailed }: FormProps) {
  const hw = useHalloweenStrings();
  const what = ['gift-share', card.id];
  const [message, setMessage] = useTyped(what, '');
  const open = useLoad(what, () => fetchOpenLink(card.id));
  // What was made or withdrawn here counts also where the first look failed.
  const [known, setKnown] = useState<GiftShare | null>();
  // Null in `known` has to win over the loaded link. After a withdrawal `open.data` may still hold
  // link A while `known` is null: `link` becomes undefined and the create button shows. With a
  // plain `known ?? open.data`, link A would come back.
  const link = (known === undefined ? open.data : known) ?? undefined;

  const sending = useSubmit(
    async (work: () => Promise<GiftShare | null>) => {
      onBusy(true);
      setKnown(await work());
      onBusy(false);
    },
    {
      what,
      onError(error) {
        // Work that throws never reaches the reset in the submit, and the sheet would stay locked
        // without this one.
        onBusy(false);
        alertGiftError(error);
        // The link may have been made or withdrawn although no answer came.
        setKnown(undefined);
        // With `known` cleared, `link` follows this load again.
        void open.reload();
        void onFailed();
      },
    },
  );
  const { submit, busy } = sending;

  async function create(): Promise<GiftShare> {
    // Another phone may have made one since, and its message would be replaced. A look that fails keeps nobody from it.
    const other = await fetchOpenLink(card.id).catch(noop);
    // Returning here leaves the typed message unsent, and the form shows the message of the link
    // that was found.
    if (other) return other;
    const typed = message.trim();
    const made = await GiftCards.share(card.id, typed);
    // The theme is known only from the answer, so the default Halloween message needs a second
    // call. A typed "Hi" takes one call; an empty field takes two if the theme is `halloween`, and
    // the second answer is the one kept.
    if (typed || made.theme !== 'halloween') return made;
    return GiftCards.share(card.id, hw('shareMsgHalloween'));
  }

  // The field gets the old message back only after the cancel has succeeded, so that a new link
  // can start from it. The null it returns ends up in `known`.
  async function withdraw({ token, message: sent = '' }: GiftShare) {
    await GiftCards.cancelShare(token);
    setMessage(sent);
    toast.show(hw('shareWithdrawn'), toast.LONG);
    return null;
  }

  // A failure can't be told from a sheet that the member closed.
  const send = ({ message: text, url }: GiftShare) =>
    void shareSheet.text({ message: [text, url].filter(Boolean).join('\n') }).catch(() => undefined);

  return (
    <View style={styles.form}>
      <GiftCardCover uri={link?.image ?? card.image} radius={14} />
      <Text style={cs.body}>{hw('shareText')}</Text>
      {/* A link keeps the message that it was made with. */}
      {(!link || link.message) && (
        <Form sending={sending} closed={link !== undefined}>
          <BrandTextArea
            label={hw('shareMsgLabel')}
            placeholder={hw('shareMsgDefault')}
            maxLength={MAX_MESSAGE_LENGTH}
            value={link ? (link.message ?? '') : message}
            onChangeText={setMessage}
          />
        </Form>
      )}
      {link ? (
        <FramedCard style={styles.link}>
          <Text style={cs.name}>{hw('shareReady')}</Text>
          {link.theme === 'halloween' && <Text style={cs.body}>{`🎃 ${hw('shareHalloween')}`}</Text>}
          <CodeButton code={link.code} copied={link.url} confirmation={hw('shareCopied')} />
          <BigButton icon="share-2" title={hw('shareSend')} onPress={() => send(link)} />
          <TextButton
            underlined
            title={hw('shareWithdraw')}
            disabled={busy}
            onPress={() => submit(() => withdraw(link))}
          />
        </FramedCard>
      ) : (
        <BigButton
          icon="link"
          title={hw('shareCreate')}
          loading={busy || open.status === 'loading'}
          onPress={() => submit(create)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 14, paddingBottom: 16 },
  link: { gap: 8 },
});
