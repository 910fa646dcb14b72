/*
 * Loads the member's card information and chooses what to show: a spinner, the coming-soon page,
 * an offer to issue a card, or one block per card. Changes from the blocks run through one shared
 * submit, and the lists that the bank returns are written back into the loaded data, from which
 * everything is drawn again. The revealed secret and the card whose limits are open are held here,
 * because their sheets are mounted once for the whole tab.
 */
import { useState } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { toastErrorLong } from '@/money/bank/account/toastError';
import { Bank } from '@/money/bank/client/Bank';
import type { BankCard } from '@/money/bank/client/BankCard';
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { errText } from '@/money/bank/kit/errText';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { useIsWatched } from '@/navigation/useIsWatched';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { CardBlock } from './CardBlock';
import { CardComingSoon } from './CardComingSoon';
import { IframeSheet } from './IframeSheet';
import { IssuePanel } from './IssuePanel';
import { LimitsSheet } from './LimitsSheet';
import { useRevealed } from './useRevealed';

interface Props {
  holder: string;
  /** A test account. */
  sandbox: boolean;
}

/** What card actions are named by: their kind and their card, so that one control shows that it works. */
export interface CardActions {
  /**
   * Undefined when nothing is at work.
   */
  running: string | undefined;
  run: (action: string, work: () => Promise<unknown>) => void;
  setCards: (items: BankCard[]) => void;
}

/** The last one begun. Whoever leaves and comes back meanwhile still sees it at work. */
const lastAction = createAccountStore<string | undefined>(() => undefined);

/** The member's payment cards. */
export function CardsTab({ holder, sandbox }: Props) {
  const t = useT();
  const load = useLoad(['bank-cards'], Bank.cardsInfo);
  // Coming back to the tab loads the cards again, as they may have changed elsewhere.
  useOnReturn(useIsWatched(), load.reload);
  const secret = useRevealed();
  const [limitsOf, setLimitsOf] = useState<BankCard>();
  const action = useStore(lastAction);
  const { submit, busy } = useSubmit(
    async (name: string, work: () => Promise<unknown>) => {
      // Stored before the work starts, so that the control concerned can be told apart as soon as
      // the submit is busy.
      lastAction.set(name);
      // Awaited so that the submit lasts as long as the work and a rejection reaches `onError`.
      await work();
    },
    { what: ['bank cards'], onError: toastErrorLong },
  );

  const { data, error } = load;
  // Replaces the cards only; the issuer and the other loaded fields stay as they are.
  const setCards = (items: BankCard[]) => load.update((info) => ({ ...info, items }));
  // The stored name is not cleared when the work ends, so `busy` decides whether it still counts.
  const actions: CardActions = { running: busy ? action : undefined, run: submit, setCards };

  const issue = () =>
    submit('issue', async () => {
      const { items, issuer } = await Bank.issueCard();
      // The answer may come without an issuer; the known one is kept then.
      load.update((info) => ({ ...info, items, issuer: issuer ?? info.issuer }));
      toast.show(t('bqCardActivated'));
    });

  // Only a first load with neither data nor error waits here. A failed one goes on to the alert
  // and its retry button, and `data &&` below keeps the issue offer away until the cards are
  // known.
  if (!data && error === undefined) return <ActivityIndicator color={B.mute} />;
  if (data?.comingSoon) return <CardComingSoon holder={holder} />;
  const cards = data?.items ?? [];
  // A sandbox issuer settles it. Otherwise existing cards decide and the account's own flag counts
  // only without them: a test account whose single card is live gets no preview note.
  const isPreview =
    data?.issuer?.sandbox || (cards.length > 0 ? cards.some((card) => card.sandbox) : sandbox);
  // Only details of the `iframe` mode carry a url to the sheet below; with others it stays closed.
  const details = secret.revealed?.details;

  return (
    <View style={styles.cards}>
      {error !== undefined && (
        <View>
          <Text role="alert" style={s.error}>
            {errText(t, error)}
          </Text>
          <BButton variant="ghost" title={t('bqRetry')} onPress={load.reload} />
        </View>
      )}
      {data && cards.length === 0 && <IssuePanel busy={actions.running === 'issue'} onIssue={issue} />}
      {cards.map((card) => (
        <CardBlock
          key={card.id}
          card={card}
          holder={holder}
          secret={secret}
          actions={actions}
          onLimits={() => setLimitsOf(card)}
        />
      ))}
      {data && isPreview && <Text style={[s.small, styles.preview]}>{t('bqPreviewCard')}</Text>}
      <LimitsSheet card={limitsOf} onClose={() => setLimitsOf(undefined)} onSaved={setCards} />
      <IframeSheet url={details?.mode === 'iframe' ? details.url : undefined} onClose={secret.hide} />
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { gap: 20 },
  preview: { textAlign: 'center' },
});
