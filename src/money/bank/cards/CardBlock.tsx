/*
 * Lays out one card: its face, the revealed details, its channels, the rows of actions and its
 * payments. The state lives with the parent: 'actions' carries the running job and the list of
 * cards, and 'secret' carries the details on show. A row starts its work through run under a key
 * made of the job and the card's id, and freezing or terminating replaces the list with what the
 * bank returns.
 */
import { useFeature } from '@/config/appConfigStore';
import { Bank } from '@/money/bank/client/Bank';
import type { BankCard } from '@/money/bank/client/BankCard';
import { B } from '@/money/bank/kit/B';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { confirmAlert } from '@/platform/confirmAlert';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { ActionRow } from './ActionRow';
import { Badge } from './Badge';
import { CardChannels } from './CardChannels';
import type { CardActions } from './CardsTab';
import { BankCardFace } from './faces/BankCardFace';
import { Payments } from './Payments';
import { SecretPanel } from './SecretPanel';
import { SwitchRow } from './SwitchRow';
import type { useRevealed } from './useRevealed';

interface Props {
  card: BankCard;
  holder: string;
  secret: ReturnType<typeof useRevealed>;
  actions: CardActions;
  onLimits: () => void;
}

/** One card, with what can be done about it. */
export function CardBlock({ card, holder, secret, actions, onLimits }: Props) {
  const t = useT();
  // Affects only the face, which is marked as coming soon when the feature is off.
  const isLive = useFeature('bankCardLive');
  const { id, status, limits, last4 } = card;
  const { running, run, setCards } = actions;
  const isBlocked = status === 'blocked';
  const isActive = status === 'active';
  // Any running job disables the rows, whatever its key. The spinner is narrower: 'freeze 12'
  // would show it only on the freeze switch of card 12.
  const isBusy = running !== undefined;
  // The revealed details are held for one card at a time, so the id has to match before this block
  // treats them as its own.
  const isRevealed = secret.revealed?.cardId === id;
  const details = isRevealed ? secret.revealed?.details : undefined;
  // Only details in 'test' mode reach the face and the panel. In another mode the card still
  // counts as revealed, so its row offers to hide, but no number is shown.
  const shown = details?.mode === 'test' ? details : undefined;
  // The literal types from 'as const' let t accept the values as known keys. An active card isn't
  // listed and gets the general explanation instead.
  const frozen = { blocked: 'bqCardBlockedShort', frozen: 'bqFrozen' } as const;
  const freezeSub = isBlocked || status === 'frozen' ? t(frozen[status]) : t('bqFreezeSub');

  // Asks first, and a refusal leaves everything as it was. The last four digits in the question
  // tell the member which card is meant.
  async function terminate() {
    const isSure = await confirmAlert({
      title: t('bqCardTerminateTitle'),
      message: t('bqCardTerminateText', { last4 }),
      confirmText: t('bqCardTerminateBtn'),
      cancelText: t('bqCardCancel'),
      destructive: true,
    });
    if (!isSure) return;
    // Done before the request, so the details leave the screen at once and stay hidden even if the
    // termination fails.
    secret.hide();
    run(`terminate ${id}`, async () => {
      // The list is replaced and the toast shown only after the bank has answered. If the request
      // fails, neither happens and the card stays in the list.
      setCards(await Bank.terminateCard(id));
      toast.show(t('bqCardTerminated'));
    });
  }

  // The freeze switch is on for any card that isn't active, so a blocked card shows it on but
  // can't turn it off. Blocking also disables showing the details and terminating, while the
  // limits stay open unless a job is running.
  return (
    <View>
      <BankCardFace
        card={card}
        holder={shown?.cardholderName ?? holder}
        pan={shown?.pan}
        frozen={!isActive}
        comingSoon={!isLive}
        code={card.customerCode && t('bqCardCustomerCode', { code: card.customerCode })}
        expiryLabel={t('bqCardExpiry')}
        badges={
          <>
            <Badge label={t('bqCardDigitalTitle')} />
            <Badge label={t('bqCardOnlineOnly')} />
            {card.sandbox && <Badge warn label={t('bqCardTest')} />}
          </>
        }
      />
      {shown && secret.revealed && (
        <SecretPanel details={shown} until={secret.revealed.until} onHide={secret.hide} />
      )}
      {isBlocked && (
        <View role="alert" style={styles.blocked}>
          <Icon name="slash" size={16} color={B.red} />
          <Text style={[s.small, s.grow, styles.blockedText]}>{t('bqCardBlocked')}</Text>
        </View>
      )}
      <CardChannels card={card} actions={actions} />
      <Panel flush style={styles.actions}>
        <SwitchRow
          icon={isActive ? 'unlock' : 'lock'}
          title={t('bqFreeze')}
          sub={freezeSub}
          value={!isActive}
          loading={running === `freeze ${id}`}
          disabled={isBusy || isBlocked}
          onChange={(isOn) => run(`freeze ${id}`, async () => setCards(await Bank.freeze(id, isOn)))}
        />
        <ActionRow
          icon="sliders"
          title={t('bqCardLimits')}
          sub={t('bqCardLimitsSub', {
            tx: eur(limits.perTransaction),
            day: eur(limits.daily),
            month: eur(limits.monthly),
          })}
          disabled={isBusy}
          onPress={onLimits}
        />
        <ActionRow
          icon={isRevealed ? 'eye-off' : 'eye'}
          title={t(isRevealed ? 'bqCardHide' : 'bqCardShow')}
          sub={t('bqCardShowSub')}
          loading={running === `details ${id}`}
          disabled={isBusy || isBlocked}
          onPress={() => (isRevealed ? secret.hide() : run(`details ${id}`, () => secret.reveal(id)))}
        />
        <ActionRow
          danger
          icon="x-octagon"
          title={t('bqCardTerminate')}
          sub={t('bqCardTerminateSub')}
          loading={running === `terminate ${id}`}
          disabled={isBusy || isBlocked}
          onPress={() => void terminate()}
        />
      </Panel>
      <Payments card={card} />
    </View>
  );
}

const styles = StyleSheet.create({
  blocked: {
    flexDirection: 'row',
    gap: 8,
    marginTop: 12,
    padding: 12,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: B.red,
  },
  blockedText: { color: B.red },
  actions: { marginTop: 12 },
});
